#pragma once
#include "foundation/tables/Table.h"

struct StadiumInfoData {
    std::string name, regionName;
    int seatCount = 0;
    float penceL = 0, penceC = 0, penceR = 0;  // how far the fences are
    float length = 0;
    int home = 0;  // the home team sits at first base; otherwise at third
    std::string szInitial;
    bool isDome = false;

    std::string Key() const;  // in capitals, as the names of its objects begin
};

struct StadiumDisplayData {
    std::string HRFlashPath, HRFirePath, displayPath, timePath;

    COLUMNS(HRFlashPath, HRFirePath, displayPath, timePath)
};

struct StadiumLensFlareData {
    std::string path_day, path_night;
    int changeInning = 0;

    bool isDayPath() const { return IsPath(path_day); }
    bool isNightPath() const { return IsPath(path_night); }
    bool isValid() const { return isDayPath() || isNightPath(); }
    static bool IsPath(std::string_view path) { return !path.empty() && path != "0" && path != "-"; }

    COLUMNS(path_day, path_night, changeInning)
};

struct StadiumDirtyData {
    std::string dirtyObj, dirty0, dirty1, dirty2;

    COLUMNS(dirtyObj, dirty0, dirty1, dirty2)
};

struct StadiumData {
    int TID = 0;
    StadiumInfoData info;
    int nameStringTID = 0, abbrStringTID = 0;
    std::string resource, icon;
    bool isUsed = false;
    StadiumDisplayData display;
    StadiumLensFlareData lens;
    StadiumDirtyData dirty;

    COLUMNS(TID, info.name, info.regionName, nameStringTID, resource, icon, info.seatCount, info.penceL, info.penceC,
            info.penceR, info.length, info.home, info.szInitial, IfOne(isUsed), IfOne(info.isDome), display, lens,
            dirty, abbrStringTID)
};

class StadiumTBL : public KeyedTable<StadiumTBL, StadiumData, &StadiumData::TID> {
public:
    static std::vector<int> GetUsableStadiumTIDs();
    static Row<StadiumData> GetFirstUsedData();
};
