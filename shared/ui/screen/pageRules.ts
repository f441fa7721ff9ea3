// Empty: phones themselves show the focus and break lines well.
export {};
