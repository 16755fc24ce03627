#pragma once
#include "cards/StatUnit.h"
#include "ui/UIBase.h"

class Slider;
class Text;
class UILabel;

// One rating before and after. The bars may be left out.
class UnitAddStat : public Component {
public:
    void Apply(std::string_view title, int before, int after);

    Ref<Text> txtTitle, txtStat;
    Ref<UILabel> txtAddStat;
    Ref<Slider> barKept, barChange;

    FIELDS(Component, txtTitle, txtStat, txtAddStat, barKept, barChange)
};

// A card's overall and its six ratings at two levels of enhancement.
class MyClubPromoteEnhanceStatUI : public UIBase {
public:
    void Apply(bool isPitcher, const StatUnit& before, const StatUnit& after);

private:
    Ref<UnitAddStat> overrall;
    std::vector<Ref<UnitAddStat>> unitStat;

    FIELDS(UIBase, overrall, unitStat)
};
