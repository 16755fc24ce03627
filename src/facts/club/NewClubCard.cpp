#include "facts/club/NewClubCard.h"

#include "cards/club/MyClubInfo.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"

Shared<PlayerBase> MyClub::BuildMyClubCard(int cardUID, int cardTID,
                                                  std::span<const MyClub::Attribute> attributes) {
    auto& roster = *DataCenter::Inst::myClubMgr->roster;
    if (roster.FindCard(cardUID)) {
        Log::Warning(Format("card {0} is refused: the club has it", cardUID));
        return {};
    }
    auto card = roster.BuildToInven(cardUID, cardTID);
    if (!card) return {};
    card->MyClubInfoInit();
    card->myClubInfo->SetAttribute(attributes);
    card->MyClubAddStat(MyClub::PlayerStatus::Attribute, card->myClubInfo->attribute.GetStat());
    MyClubManager::cardsChanged.Raise();
    MyClubManager::cardsArrived.Raise();
    return card;
}

Shared<PlayerBase> MyClub::BuildMyClubCard(int cardUID, int cardTID, int cardExp, int trainingCount,
                                                  const StatUnit& addStat,
                                                  std::span<const MyClub::Attribute> attributes) {
    auto card = BuildMyClubCard(cardUID, cardTID, attributes);
    if (!card) return {};
    card->myClubInfo->training.Build(cardExp, trainingCount);
    card->MyClubAddStat(MyClub::PlayerStatus::Training, addStat);
    return card;
}
