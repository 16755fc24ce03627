#include "modes/championship/custom/room/ChampionshipCustomRoomRewardUI.h"

#include "cards/utility/TextUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipRooms.h"
#include "ui/UIUtil.h"
#include "ui/pictures/CardImages.h"

COMPONENT(ChampionshipCustomRoomRewardUI)

void ChampionshipCustomRoomRewardUI::Apply(const Championship::RoomInfo& room) {
    const bool isFree = room.joinFee < 1, isEnough = room.memberCount >= room.minMemberCount;
    UIUtil::SetActive(label_EmptyReward, isFree);
    UIUtil::SetActive(label_NotEnough, !isFree && !isEnough);
    UIUtil::SetActive(go_Reward, !isFree && isEnough);
    if (isFree || !isEnough) return;
    UIUtil::SetText(label_RewardValue, Manage::Utility::GetNumberString(room.memberCount * room.joinFee));
    UIUtil::SetText(label_RewardType, Texts::rewardInMoney, Manage::Utility::GetMoneyString(room.joinFeeType));
    Manage::Utility::SetMoneyIcon(sprite_Money, room.joinFeeType);
}
