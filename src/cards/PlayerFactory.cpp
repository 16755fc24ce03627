#include "cards/PlayerFactory.h"

#include "cards/club/MyClubInfo.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"

Shared<PlayerBase> PlayerFactory::BuildNewCard(int cardUID, int cardTID) {
    auto design = PlayerTBL::GetData(cardTID);
    if (!design) {
        if (cardTID > 0) Log::Warning(Format("there is no card {0}", cardTID));
        return {};
    }
    auto card = MakeShared<PlayerBase>(cardUID, design);
    return card->playerData() ? card : Shared<PlayerBase>();
}

Shared<PlayerBase> PlayerFactory::BuildNewCard(int cardTID) { return BuildNewCard(cardTID, cardTID); }

Shared<PlayerBase> PlayerFactory::BuildNewCard(int cardTID, PlayerPosition position, int slotIndex) {
    auto card = BuildNewCard(cardTID);
    if (!card) return {};
    card->SetPosition(position);
    card->SetIndex(slotIndex);
    return card;
}

Shared<PlayerBase> PlayerFactory::BuildMyClubCard(int cardUID, int cardTID,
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
    return card;
}

Shared<PlayerBase> PlayerFactory::BuildMyClubCard(int cardUID, int cardTID, int cardExp, int trainingCount,
                                                  const StatUnit& addStat,
                                                  std::span<const MyClub::Attribute> attributes) {
    auto card = BuildMyClubCard(cardUID, cardTID, attributes);
    if (!card) return {};
    card->myClubInfo->training.Build(cardExp, trainingCount);
    card->MyClubAddStat(MyClub::PlayerStatus::Training, addStat);
    return card;
}
