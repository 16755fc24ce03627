#pragma once
#include "cards/PlayerStat.h"
#include "runtime/object/Record.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"
#include "ui/style/ColorSetter.h"

class PlayerBase;
class Slider;
class Text;

namespace UnitS {
class StatSlider : public Record {
public:
    Ref<Text> text_Name, text_Value;
    Ref<Slider> slider;
    Ref<ColorSetter> colorSetter;

    FIELDS(Record, text_Name, text_Value, slider, colorSetter)
};
}  // namespace UnitS

// One rating as a bar, or what it has over a base as a part of a ring.
class UnitStatSliderUI : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& pBase, PlayerStat stat);
    void Apply(const Shared<PlayerBase>& pBase, PlayerDetailStat stat);
    void Apply(const Shared<PlayerBase>& pBase, PlayerStat stat, int baseStat);
    void SetUIs(std::string_view name, int value, float rate);
    void SetUIs(std::string_view name, int value, float rate, float angle);  // the ring begins there, in degrees
    void SetColor(ColorSetter::State state);

    static float GetRate(int statValue);

private:
    UnitS::StatSlider slider;

    FIELDS(UIBase, slider)
};
