#include "match/screens/opening/KeyPlayerUI.h"

#include "cards/PlayerBase.h"
#include "cardviews/card/CardPlace.h"
#include "foundation/tables/KeywordListTBL.h"
#include "match/screens/opening/TodaysKeywordTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitStatUI.h"

COMPONENT(KeyPlayerUI)

void KeyPlayerUI::Apply(const Shared<PlayerBase>& card) const {
    uiCard->SetPlayer(card);
    UIUtil::SetActive(unitPStat, card->isPitcher());
    UIUtil::SetActive(unitBStat, !card->isPitcher());
    (card->isPitcher() ? unitPStat : unitBStat)->Apply(card, UnitEnum::Length::Full);
    const std::string keyword = KeywordListTBL::GetKeyword(
        TodaysKeywordTBL::GetKeywordListTID_Random(TodaysKeywordTBL::bestStat, KeywordValue(*card)));
    UIUtil::SetText(txtKeyward, keyword.empty() ? "-" : keyword);
}

int KeyPlayerUI::KeywordValue(const PlayerBase& card) {
    constexpr int ratingsOfHisCraft = 4;
    const int first = +(card.isPitcher() ? PlayerStat::P_Control : PlayerStat::B_Contact);
    int best = first;
    for (int stat = first + 1; stat < first + ratingsOfHisCraft; ++stat)
        if (card.GetStat(PlayerStat(stat)) > card.GetStat(PlayerStat(best))) best = stat;
    return best + 1;
}
