/*
 * Fills a card's main ratings and the pages of condition and bonuses below them. Reports from the
 * condition and equipment panels are passed on through this class's own actions. Turn is the one
 * place that shows a page, its mark and the state of the two arrows together.
 */
#include "cardviews/detail/PlayerDetailStat_StatUI.h"

#include "cards/PlayerBase.h"
#include "cards/growth/GrowthRules.h"
#include "cardviews/detail/PlayerDetailStat_ConditionUI.h"
#include "cardviews/detail/PlayerDetailStat_StatUnitUI.h"
#include "cardviews/detail/bonus/PlayerDetailStat_EquipUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(PlayerDetailStat_StatUI)

void PlayerDetailStat_StatUI::Init() {
    uiEquip->onExpire = Bind(this, [this](int type) { onExpireBuff(type); });
    uiCondition->onClickRecovery =
        Bind(this, [this](const Shared<PlayerBase>& card, int itemUID) { onClickConditionRecovery(card, itemUID); });
}

void PlayerDetailStat_StatUI::Apply(const Shared<PlayerBase>& card, bool isMyCard) {
    // MainStats depends on whether the card is a pitcher, and must not give more ratings than
    // uiStats has places.
    for (size_t i = 0; PlayerStat stat : MyClub::Growth::MainStats(card->isPitcher())) uiStats[i++]->Apply(*card, stat);

    uiCondition->Apply(card, isMyCard);
    // Another's card gives the bonus panels null, so that nothing of a card shown earlier stays in
    // them.
    for (BonusPanelUI* bonuses : std::initializer_list<BonusPanelUI*>{uiBuff.get(), uiEquip.get(), uiTeamDeck.get()})
        bonuses->Apply(isMyCard ? card : nullptr);
    UIUtil::SetActive(go_Pager, isMyCard);
    if (!isMyCard) page = Page::Condition;
    Turn(-1);
}

void PlayerDetailStat_StatUI::Turn(int by) {
    // Clamped at both ends: a step of 1 from TeamDeck, page 3, would give 4 and stays at 3.
    page = Page(std::clamp(+page + by, +Page::Condition, +Page::TeamDeck));
    for (size_t each = 0; each < go_Pages.size(); ++each) {
        UIUtil::SetActive(go_Pages[each], Page(each) == page);
        UIUtil::SetActive(go_PageMarks[each], Page(each) == page);
    }
    UIUtil::SetButtonEnabled(button_Prev, page != Page::Condition);
    UIUtil::SetButtonEnabled(button_Next, page != Page::TeamDeck);
}

void PlayerDetailStat_StatUI::OnClickTurn(int by) {
    AppSound::PlayUISound(UIEffectSound::CommonSide);
    Turn(by);
}
