#pragma once
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class Slider;
class Text;

// What cards of a kind brought lately: at most, on average and at least.
class AuctionBidGraphUI : public UIBase {
public:
    void Apply(int64_t maxPrice, int64_t avgPrice, int64_t minPrice);

private:
    class GraphUI : public Record {
    public:
        void Apply(int64_t price, int64_t scale) const;

        Ref<Slider> slider_Graph;
        Ref<Text> text_Value;

        FIELDS(Record, slider_Graph, text_Value)
    };

    GraphUI uiGraphMax, uiGraphAvg, uiGraphMin;

    FIELDS(UIBase, uiGraphMax, uiGraphAvg, uiGraphMin)
};
