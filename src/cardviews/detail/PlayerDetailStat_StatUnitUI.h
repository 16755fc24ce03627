#pragma once
#include <array>

#include "cards/PlayerStat.h"
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class Image;
class PlayerBase;
class Slider;
class Text;

// A main rating as a ring and its two parts as bars. What the card was born with and what was added differ in colour.
class PlayerDetailStat_StatUnitUI : public UIBase {
public:
    class DetailUI : public Record {
    public:
        void Apply(PlayerBase& card, PlayerDetailStat stat) const;

        Ref<Slider> slider_Add, slider_Base;
        Ref<Text> text_Name, text_Value;

        FIELDS(Record, slider_Add, slider_Base, text_Name, text_Value)
    };

    void Apply(PlayerBase& card, PlayerStat stat);

private:
    Ref<Image> ring_Base, ring_Add, ring_Over;
    Ref<Text> text_Name, text_Value;
    std::array<DetailUI, 2> uiDetails;

    FIELDS(UIBase, ring_Base, ring_Add, ring_Over, text_Name, text_Value, uiDetails)
};
