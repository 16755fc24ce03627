#pragma once
#include "engine/core/EngineTypes.h"
#include "foundation/tables/Table.h"
#include "runtime/base/Color.h"

ENUM(StadiumConfigType, DefaultTID_RLX, DefaultTID_QMX, DefaultTID_ZOWR, BlendSpeed, EndInning, Day2NightInning,
     Blend_Top_1, Blend_Bottom_1, Blend_Top_2, Blend_Bottom_2, Blend_Top_3, Blend_Bottom_3, Blend_Top_4, Blend_Bottom_4,
     Blend_Top_5, Blend_Bottom_5, Blend_Top_6, Blend_Bottom_6, Blend_Top_7, Blend_Bottom_7, Blend_Top_8, Blend_Bottom_8,
     Blend_Top_9, Blend_Bottom_9, Max, total = 24)

// The stadium for a match that names none, and how far the evening has come in each half inning.
class StadiumConfigTBL : public DefineTable<StadiumConfigTBL, StadiumConfigType, float> {
public:
    static float GetBlendingInningData(int inning, Engine::InningType half) {
        return GetData(StadiumConfigType(+StadiumConfigType::Blend_Top_1 + 2 * (inning - 1) + +half));
    }
};

ENUM(WeatherType, None, Sunny, Clouding, Drizzle, Max)

struct WeatherSettingData {
    int TID = 0;
    int prob = 0;  // its weight when the weather is drawn
    int temp_Min = 0, temp_Max = 0;
    bool weatherActive = false;
    std::string weatherIcon;
    int nameTID = 0;

    WeatherType weatherType() const;

    COLUMNS(TID, prob, temp_Min, temp_Max, IfOne(weatherActive), weatherIcon, nameTID)
};

class WeatherSettingTBL : public KeyedTable<WeatherSettingTBL, WeatherSettingData, &WeatherSettingData::TID> {
public:
    using KeyedTable::GetData;
    static Row<Data> GetData(WeatherType type);
    static Row<Data> GetRadomData();
    static WeatherType ConvertWeatherType(int type);  // Max for what is no weather
};

struct InGameColorData {
    int TID = 0;
    std::string desc;
    std::array<uint8_t, 4> bytes{};

    Color color() const { return Color::Unpacked(std::bit_cast<uint32_t>(bytes)); }

    COLUMNS(TID, desc, bytes)
};

class InGameColorTBL : public KeyedTable<InGameColorTBL, InGameColorData, &InGameColorData::TID> {
public:
    using KeyedTable::GetData;
    static Row<Data> GetData(Color color);
    static Color GetColor(int tid);  // white without a row
};

ENUM(StadiumDisplayVideo, None, Intro, total)

struct StadiumDisplayVideoData {
    int TID = 0;  // of a club
    StadiumDisplayVideo typeID{};
    std::string videoName;

    COLUMNS(TID, typeID, videoName)
};

// What a club shows on its own big screen.
class StadiumDisplayVideoTBL : public ListTable<StadiumDisplayVideoTBL, StadiumDisplayVideoData> {
public:
    static std::string GetVideoName(int tid, StadiumDisplayVideo typeID);  // empty when there is none
};
