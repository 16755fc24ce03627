/*
 * Presents the most valuable player of either stage. The flag picks the title and the award type;
 * the award's record then leads to the player, his team and his figures, and the same type gives
 * the prize. Whether his team is the user's decides only how the outcome is worded.
 */
#include "club/season/finale/pages/SeasonSeriesResultMVPUI.h"

#include "cards/PlayerBase.h"
#include "cardviews/card/UnitCardUI.h"
#include "club/season/finale/pages/SeasonOutcomeUI.h"
#include "facts/season/SeasonPrizes.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonFinale.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitPlayerUI.h"
#include "ui/widgets/cards/UnitRecordUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(SeasonSeriesResultMVPUI)

namespace {
// The order is the order of the slots: a pitcher's P_ERA goes to slot 0 and his P_PStrikeOut to
// slot 5.
std::array<UnitEnum::PlayerRecord, 6> FiguresOf(const PlayerBase& card) {
    using enum UnitEnum::PlayerRecord;
    if (card.isPitcher()) return {P_ERA, P_Win, P_Lose, P_Hold, P_Save, P_PStrikeOut};
    return {B_AVG, B_Game, B_HIT, B_Homerun, B_RBI, B_SB};
}
}  // namespace

void SeasonSeriesResultMVPUI::Apply(bool isPostSeason) {
    UIUtil::SetText(text_Title, isPostSeason ? Texts::mvpOfPostSeason : Texts::mostValuablePlayer);
    auto& league = MyClub::Utility::scheduleMgr();
    const auto type = isPostSeason ? PlayerAwardType::Series_MVP : PlayerAwardType::Season_MVP;
    auto award = league.playerAwardMgr().GetPlayerAwardInfo(type);
    auto card = award ? league.teamMgr.FindPlayer(award->record->teamTID, award->record->uniqueID) : nullptr;
    // Without a winner only the title is filled in. The widgets below keep what they held, so
    // go_Winner has to be off.
    UIUtil::SetActive(go_Winner, bool(card));
    if (!card) return;

    // The slots get their types first, then the record supplies the values.
    for (int slot = 0; auto figure : FiguresOf(*card)) unit_Records->SetType(figure, slot++);
    unit_Records->Apply(award->record.get());
    cardUI->Apply(card);
    unit_Player->Apply(card);
    unit_Team->Apply(award->record->teamTID);
    const bool isOurs = award->record->teamTID == league.userTeamTID();
    // The prize is looked up even if another club's player has won, to show what was at stake.
    outcomeUI->Apply(isOurs, isOurs ? Texts::heIsOneOfYours : Texts::playsForAnotherClub,
                     isOurs ? Texts::rewardIs : Texts::rewardWasAtStake, MyClub::Season::Prizes::ForAward(type));
}
