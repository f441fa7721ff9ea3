/*
 * Keeps the shared state in one zustand store, with a setter for each field grouped under
 * `action`. Code outside components can read and write it through `getState` and `setState`. Of
 * all fields only the province goes to the device's storage; the rest start from the values below.
 */
import { create } from 'zustand';
import { createJSONStorage, persist } from 'zustand/middleware';
import { clientStorage } from '@/services/keyValue';
import type { OfficerContact, PoliceStation } from '@/shared/domain/records/places';
import type { GeoObj } from '@/shared/domain/records/references';
import type { Point } from '@/shared/utilities/distance';

interface MapState {
  processing: boolean;
  /** The province whose stations are all listed. */
  selectedProvince: GeoObj | null;
  /** The destination of the directions. */
  selectedDestination: Point | null;
  loading: boolean;
  mapData: PoliceStation[];
  /**
   * The code that loads officers compares this by reference, so putting in a copy of the same
   * station makes answers still under way count as late.
   */
  selectedMarker: PoliceStation | null;
  /**
   * Ends the live query for the officers of the open station; null while none is followed.
   */
  unsubscribeOfficers: (() => void) | null;
  stationOfficers: OfficerContact[];
  loadingStationOfficers: boolean;
  loadingSearch: boolean;
  searchResults: PoliceStation[];
}

/**
 * Derives the setters from the field names: `mapData` gives `setMapData`, which takes a
 * `PoliceStation[]`. A new field therefore doesn't compile until `action` has its setter.
 */
type Setters = { [Field in keyof MapState as `set${Capitalize<Field>}`]: (value: MapState[Field]) => void };

/** The state that the map of stations and its search share. */
export const useMapStore = create<MapState & { action: Setters }>()(
  persist(
    (set) => {
      // `set` merges the one field into the state, so the other fields and `action` stay as they
      // are.
      const setter =
        <Field extends keyof MapState>(field: Field) =>
        (value: MapState[Field]) =>
          set({ [field]: value });
      return {
        processing: false,
        selectedProvince: null,
        selectedDestination: null,
        loading: false,
        mapData: [],
        selectedMarker: null,
        unsubscribeOfficers: null,
        stationOfficers: [],
        loadingStationOfficers: false,
        loadingSearch: false,
        searchResults: [],
        action: {
          setProcessing: setter('processing'),
          setSelectedProvince: setter('selectedProvince'),
          setSelectedDestination: setter('selectedDestination'),
          setLoading: setter('loading'),
          setMapData: setter('mapData'),
          setSelectedMarker: setter('selectedMarker'),
          setUnsubscribeOfficers: setter('unsubscribeOfficers'),
          setStationOfficers: setter('stationOfficers'),
          setLoadingStationOfficers: setter('loadingStationOfficers'),
          setLoadingSearch: setter('loadingSearch'),
          setSearchResults: setter('searchResults'),
        },
      };
    },
    {
      name: 'zustand-map-storage',
      storage: createJSONStorage(() => clientStorage),
      // Only the province is remembered: each visit starts without a selected station, and stations have their own table.
      partialize: ({ selectedProvince }) => ({ selectedProvince }),
    },
  ),
);
