#include "cards/club/Development.h"
#include "facts/club/BuffManager.h"
#include "facts/club/ClientNotifications.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/equipment/TeamOption.h"
#include "facts/club/staff/TeamStaff.h"
#include "facts/notification/Notification.h"
#include "foundation/app/DataCenter.h"
#include "protocol/Loads.h"

namespace Net::GProtocol {
namespace {
// None for a card that this game doesn't know.
Shared<PlayerBase> OnRead_MYCLUB_CARD(const MYCLUB_CARD& from, Roster& roster) {
    auto card = roster.BuildToInven(from.cardUID, from.cardTID);
    if (!card) return card;
    card->useStamina = from.usedStamina;
    card->fatigue = from.fatigue;
    card->isLock = from.isLock != 0;
    card->createTime = from.createTime;
    card->isNewCard = DataCenter::GlobalData::newCardCheckDate() < from.createTime;
    card->cardTradeable = from.isTradeable == 1;
    MyClub::Develop(*card, {from.trainingExp, from.trainingCount, from.trainingStats, from.skillTIDs, from.enhanceCount,
                            from.enhancePoint});
    card->ApplyCondition(from.conditionTID, from.conditionSteps, DataCenter::GlobalData::dayOfWeek);
    return card;
}

void BuildRoster(const MYCLUB_INFO& block, Roster& roster) {
    roster.Cleanup();
    roster.ResetInvenMaxCount(block.invenMaxCount);
    roster.ResetStorageMaxCount(block.storageMaxCount);
    int newCards = 0;
    for (auto& from : block.cards)
        if (auto card = OnRead_MYCLUB_CARD(from, roster)) newCards += card->isNewCard;
    for (auto& place : block.lineup)
        roster.MoveInvenToLineup(place.cardUID, place.slotIndex, PlayerPosition(int(place.position)));
    for (int cardUID : block.storage) roster.MoveInvenToStorage(cardUID);

    auto& badges = *DataCenter::Inst::notificationMgr;
    badges.AddDataByClient(Notification::Type::C_NewCard, newCards);
    badges.Refresh();
}

void HireStaff(const MYCLUB_INFO& block, MyClubManager& club) {
    using MyClub::StaffKind;
    club.ClearTeamHeadCoach();
    club.teamStaff->Reset();
    for (auto& staff : block.staff) {
        int seconds = std::max(0, staff.expireTime);
        if (StaffKind(staff.kind) == StaffKind::HeadCoach)
            club.ApplyTeamHeadCoach(staff.uniqueID, seconds);
        else
            club.ApplyStaff(StaffKind(staff.kind), staff.uniqueID, seconds);
    }
    auto& coach = club.teamOption->headCoach;
    coach.InitRecruitSteps();
    for (auto& recruit : block.recruitSteps)
        coach.SetRecruitType(MyClub::RecruitType(recruit.recruitType), recruit.step);
}
}  // namespace

void OnRead_MYCLUB_INFO(const MYCLUB_INFO& block) {
    auto& club = *DataCenter::Inst::myClubMgr;
    club.SetTeamGroupTID(block.teamGroupTID);
    club.ladders.action.SetCurrRank(block.actionRank, 0);
    club.ladders.highlight.SetCurrRank(block.highlightRank, 0);
    BuildRoster(block, *club.roster);
    MyClubManager::cardsChanged.Raise();

    HireStaff(block, club);
    auto& decks = DataCenter::Inst::buffMgr->deckMgr;
    decks.SetTargetPlayers(club.roster->GetMainRosterPlayers());
    decks.PacketToData(block.teamDecks);
    club.TeamOnEquip(MyClub::EquipType::Patch, block.patchUID);
    club.TeamOnEquip(MyClub::EquipType::Uniform, block.uniformUID);
    club.loadState = MyClub::LoadState::SeasonInfo;
    using enum Notification::Type;
    DataCenter::Utility::CheckClientNotifications({C_MyClubExpMax_Lineup, C_MyClubTrainingMax_Inven});
}
}  // namespace Net::GProtocol
