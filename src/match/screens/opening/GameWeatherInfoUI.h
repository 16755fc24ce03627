#pragma once
#include "match/screens/GameStateUI.h"

class Image;
class Text;

// What the day is like.
class GameWeatherInfoUI : public StatePanel {
protected:
    bool IsShownIn(State state) const override { return state == State::WeatherInfo; }
    void Apply(State state) override;

private:
    Ref<Text> txtStadiumName, txtWeather, txtTemperature;
    Ref<Image> imgWeather;

    FIELDS(StatePanel, txtStadiumName, txtWeather, txtTemperature, imgWeather)
};
