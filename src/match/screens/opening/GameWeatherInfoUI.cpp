#include "match/screens/opening/GameWeatherInfoUI.h"

#include "engine/core/Chance.h"
#include "facts/match/DataManager.h"
#include "facts/match/StadiumTables.h"
#include "facts/match/TimeSettingTBL.h"
#include "match/data/Player.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/screens/opening/Introductions.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/MatchOpening.h"
#include "ui/UIUtil.h"
#include "ui/pictures/CardImages.h"

COMPONENT(GameWeatherInfoUI)

// Two people read the same, so it hangs on what both their games know.
static int DegreesOf(const WeatherSettingData& weather) {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    if (match.isLocalGame()) return Match::Chance::look().Int(weather.temp_Min, weather.temp_Max);
    const int starters = match.awayTeam->pitcher()->cardTID() + match.homeTeam->pitcher()->cardTID();
    return weather.temp_Min + starters % std::max(weather.temp_Max - weather.temp_Min, 1);
}

void GameWeatherInfoUI::Apply(State) {
    UIUtil::SetText(txtStadiumName, Match::Introductions::StadiumName());
    const Match::SetInfo& match = Match::Instance::dataMgr->setInfo;
    auto weather = WeatherSettingTBL::GetData(match.weatherTID);
    if (!weather) return;
    UIUtil::SetText(txtWeather, weather->nameTID);
    const bool isClearNight = weather->weatherType() == WeatherType::Sunny && match.timeTID == +TimeType::Night;
    UIUtil::SetImage(imgWeather, UIUtil::GetAtlas("InGame"), isClearNight ? "weather-moon" : weather->weatherIcon);
    UIUtil::SetText(txtTemperature, Texts::degreesCelsius, DegreesOf(*weather));
}
