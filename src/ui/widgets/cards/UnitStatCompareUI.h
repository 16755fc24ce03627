#pragma once
#include "cards/PlayerPosition.h"
#include "cards/utility/UnitEnum.h"
#include "runtime/object/Record.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"
#include "ui/style/ColorSetter.h"

class PlayerBase;
class Slider;
class Text;

namespace UnitS {
class StatCompare : public Record {
public:
    UnitEnum::PlayerStat statType = UnitEnum::PlayerStat::None;
    Ref<Text> txtName, txtLStat, txtRStat;
    Ref<Slider> sldLStat, sldRStat;
    Ref<ColorSetter> csLStat, csRStat;

    bool Read(std::string_view text);

    FIELDS(Record, statType, txtName, txtLStat, txtRStat, sldLStat, sldRStat, csLStat, csRStat)
};
}  // namespace UnitS

// Two players side by side, rating by rating.
class UnitStatCompareUI : public UIBase {
public:
    // Who comes in for whom: perhaps nobody yet. The position is that of his place in the lineup.
    struct Change {
        Shared<PlayerBase> player;
        PlayerPosition position = PlayerPosition::Max;
    };

    // Both as they would play where the left one does; nothing without him.
    void Apply(const Shared<PlayerBase>& lpb, const Shared<PlayerBase>& rpb, UnitEnum::Length length);
    // Each as he would play in the other's place.
    void Apply(const Change& left, const Change& right, UnitEnum::Length length);
    void ApplyStatCompare(const UnitS::StatCompare& stat, int lValue, int rValue);
    ColorSetter::State GetState(int value1, int value2) const;

    const std::vector<UnitS::StatCompare>& stats() const { return mStats; }
    ColorSetter::State highState() const { return mHigh; }
    ColorSetter::State lowState() const { return mLow; }
    ColorSetter::State equalState() const { return mEqual; }

protected:
    static int GetStat(const Change& player, const Change& other, UnitEnum::PlayerStat stat);

private:
    void ShowSide(const Ref<Text>& text, const Ref<Slider>& bar, const Ref<ColorSetter>& colors, int value, int other);

    std::vector<UnitS::StatCompare> mStats;
    ColorSetter::State mHigh = ColorSetter::State::Custom0, mLow = ColorSetter::State::Custom1,
                       mEqual = ColorSetter::State::Custom2;

    FIELDS(UIBase, mStats, mHigh, mLow, mEqual)
};
