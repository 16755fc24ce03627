#include "club/growth/results/TrainAgain.h"

#include "account/UserInfo.h"
#include "cards/PlayerBase.h"
#include "cards/growth/TrainingTables.h"
#include "club/growth/results/PlayerTrainingResultEffectBoxUI.h"
#include "club/growth/training/PlayerDetailTrainingBoxUI.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/PromoteUtility.h"
#include "foundation/app/DataCenter.h"
#include "protocol/club/Cards.h"

namespace {
Shared<PlayerBase> Trained(const Net::CardTrainingResult& last) {
    return DataCenter::Inst::myClubMgr->roster->FindCard(last.cardUID);
}

void Train(const Shared<PlayerBase>& card, int type, PlayerStat stat, PlayerDetailStat detail) {
    Net::GProtocol::OnSend_R_MYCLUB_CARD_TRAINING(card->cardUID, type, stat, detail);
}
}  // namespace

void TrainAgain::Offer(PlayerTrainingResultEffectBoxUI& result, const Net::CardTrainingResult& last) {
    auto card = Trained(last);
    if (!card || !card->myClubInfo) return;
    const int price = card->myClubInfo->training.isTrainingMax() ? 0 : MyClub::Utility::GetUseTP(*card);
    auto fillUp = [cardUID = last.cardUID] { Net::GProtocol::OnSend_R_MYCLUB_CARD_EXPUP(cardUID); };
    result.OfferAgain(price, UserInfo::Inst().myClubTP(), fillUp);
}

// Gold is never spent without a question: a choice is only laid out as it was made last.
void TrainAgain::OnFilledUp(const Net::CardTrainingResult& last) {
    auto result = PlayerTrainingResultEffectBoxUI::GoingOn();
    auto card = Trained(last);
    auto training = MyClubTrainingTBL::GetData(last.trainingType);
    if (!result || !card || !training) return;
    if (training->isFree()) return Train(card, last.trainingType, PlayerStat::Max, PlayerDetailStat::Max);
    result->SetActive(false);
    PlayerDetailTrainingBoxUI::Open(card, Train, last.detailStat);
}
