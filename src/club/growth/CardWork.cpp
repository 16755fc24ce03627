#include "club/growth/CardWork.h"

#include "club/growth/results/MyClubPromoteSkillLevelUpBoxUI.h"
#include "club/growth/results/PlayerTrainingResultEffectBoxUI.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"

using namespace Net;

static Shared<PlayerBase> OwnCard(int cardUID) { return DataCenter::Inst::myClubMgr->roster->FindCard(cardUID); }

void CardWork::Train(const Shared<PlayerBase>& card, int type, PlayerStat stat, PlayerDetailStat detailStat) {
    const R_MYCLUB_CARD_TRAINING asked{card->cardUID, uint8_t(type), uint8_t(stat), uint8_t(detailStat)};
    Ask<A_MYCLUB_CARD_TRAINING>(asked, [before = card->MyClubPlayerClone()](auto& told) {
        PlayerTrainingResultEffectBoxUI::Open(before, OwnCard(told.cardUID), PlayerDetailStat(told.detailStat));
    });
}

void CardWork::Upgrade(const Shared<PlayerBase>& card, int type) {
    const R_MYCLUB_CARD_UPGRADE asked{card->cardUID, uint8_t(type)};
    Ask<A_MYCLUB_CARD_UPGRADE>(asked, [before = card->MyClubPlayerClone()](auto& told) {
        PlayerTrainingResultEffectBoxUI::Open(before, OwnCard(told.cardUID));
    });
}

void CardWork::Teach(const Shared<PlayerBase>& card, int slotIdx) {
    Ask<A_MYCLUB_CARD_SKILL_LEVELUP>(R_MYCLUB_CARD_SKILL_LEVELUP{card->cardUID, uint8_t(slotIdx)},
                                     [](auto& told) { MyClubPromoteSkillLevelUpBoxUI::Open(told); });
}
