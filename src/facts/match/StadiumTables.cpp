/*
 * Looks up what a stadium shows: its weather, colours and big screen video. Weather types are the
 * TIDs of their rows, so the lookup by type converts each TID and compares. A search that finds
 * nothing ends in an empty row, white or an empty name.
 */
#include "facts/match/StadiumTables.h"

#include "foundation/tables/TableRegister.h"
#include "runtime/base/Random.h"

TABLE(InGameColorTBL)
TABLE(StadiumConfigTBL)
TABLE(StadiumDisplayVideoTBL)
TABLE(WeatherSettingTBL)

WeatherType WeatherSettingData::weatherType() const { return WeatherSettingTBL::ConvertWeatherType(TID); }

WeatherType WeatherSettingTBL::ConvertWeatherType(int type) {
    // 1 to 3 pass; None and numbers beyond Drizzle become Max.
    return type >= +WeatherType::Sunny && type <= +WeatherType::Drizzle ? WeatherType(type) : WeatherType::Max;
}

Row<WeatherSettingData> WeatherSettingTBL::GetData(WeatherType type) {
    return FirstThat([&](auto& weather) { return weather.weatherType() == type; });
}

Row<WeatherSettingData> WeatherSettingTBL::GetRadomData() {
    int probMax = 0;
    for (const WeatherSettingData& weather : GetDatas()) probMax += weather.prob;
    int left = Random::Stream("weather").Int(0, probMax);
    // Takes each weight off the draw until it falls below zero: with weights 60, 30 and 10, a draw
    // of 70 leaves 10, then -20, and the second row is taken. A heavier row covers more draws.
    return FirstThat([&](auto& weather) { return (left -= weather.prob) < 0; });
}

Row<InGameColorData> InGameColorTBL::GetData(Color color) {
    return FirstThat([&](auto& row) { return row.color().Packed() == color.Packed(); });
}

Color InGameColorTBL::GetColor(int tid) {
    auto row = GetData(tid);
    return row ? row->color() : Color::White();
}

std::string StadiumDisplayVideoTBL::GetVideoName(int tid, StadiumDisplayVideo typeID) {
    // Both must match, since a club may have a row for each kind of video.
    auto video = FirstThat([&](auto& row) { return row.TID == tid && row.typeID == typeID; });
    return video ? video->videoName : "";
}
