#pragma once
#include "lobby/shop/packs/BaseFX.h"

class LineupOfferUI;
class Text;

namespace Shop {
class ResultFX_Page;

// All that was in the pack, a page at a time, and at last who of them would better the lineup. With a good card among
// them the pages shine.
class ResultFX : public BaseFX {
public:
    void Initialize(CardOpenFX_N& show) override;
    void Enter() override;

    bool isEnd = false;  // the last page has been seen

private:
    const Ref<ResultFX_Page>& page() const { return isGood ? ui_GoodPage : ui_NormalPage; }
    void FillPage();
    void OnSkipable();
    void TellOfCopy();  // of a new card that the club has more than once
    void OnClickNext();

    Ref<ResultFX_Page> ui_NormalPage, ui_GoodPage;
    Ref<LineupOfferUI> ui_LineupOffer;
    Ref<SceneObject> go_Hint;
    Ref<Text> label_Copy;
    size_t curIndex = 0;  // the next card to deal
    bool isGood = false, isSkippable = false;

    FIELDS(BaseFX, ui_NormalPage, ui_GoodPage, ui_LineupOffer, go_Hint, label_Copy)
    METHODS(OnClickNext)
};
}  // namespace Shop
