#pragma once
#include "cards/StatUnit.h"
#include "net/Result.h"

// What a club does with its cards. The answers change its roster, whatever scene is open.
namespace Net::GProtocol {
Result OnSend_R_MYCLUB_CARD_EXPUP(int cardUID);
Result OnSend_R_MYCLUB_CARD_TRAINING(int cardUID, int trainingType, PlayerStat stat, PlayerDetailStat detailStat);
Result OnSend_R_MYCLUB_CARD_TRAINING_RESET(int cardUID, int invenUID);
Result OnSend_R_MYCLUB_CARD_CHANGE_TRAINING(const std::vector<int>& cardUIDs);
Result OnSend_R_MYCLUB_CARD_CHANGE_SKILLPOINT(const std::vector<int>& cardUIDs);
Result OnSend_R_MYCLUB_CARD_SKILL_LEVELUP(int cardUID, int slotIdx);
Result OnSend_R_MYCLUB_CARD_UPGRADE(int cardUID, int upgradeType);
Result OnSend_R_MYCLUB_CARD_LOCK(bool isLock, const std::vector<int>& cardUIDs);
Result OnSend_R_MYCLUB_CARD_CONDITION_RECOVERY(int invenUID, int itemCount, int condition,
                                               const std::vector<int>& cardUIDs);
Result OnSend_R_MYCLUB_CARD_ENHANCE(int cardUID, int materialUID, int protectionType, int invenUID);
}  // namespace Net::GProtocol
