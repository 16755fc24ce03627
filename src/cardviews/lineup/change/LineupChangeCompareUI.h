#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class PlayerBase;
class Text;

// The ratings of two cards, row by row: the main ones, or their parts. The first card says whether they are a
// batter's or a pitcher's.
class LineupChangeCompareUI : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& source, const Shared<PlayerBase>& destination);
    void OnActiveDetail(bool isDetail);

private:
    Ref<Text> text_Title;
    // Each holds CompareRows.
    Ref<SceneObject> batterSummary, batterDetail, pitcherSummary, pitcherDetail;
    bool isPitcher = false;

    FIELDS(UIBase, text_Title, batterSummary, batterDetail, pitcherSummary, pitcherDetail)
};
