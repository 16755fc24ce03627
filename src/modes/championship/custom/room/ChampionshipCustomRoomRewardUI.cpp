#include "modes/championship/custom/room/ChampionshipCustomRoomRewardUI.h"

#include "cards/items/ItemRules.h"
#include "cards/items/ItemTBL.h"
#include "facts/championship/ChampionshipUtility.h"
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
    UIUtil::SetActive(label_Shares, !isFree);
    if (!isFree) {
        const auto [winner, second] = Championship::Utility::SharesOfFees(room.costData->TID);
        UIUtil::SetText(label_Shares, Texts::sharesOfPot, winner, second);
    }
    if (isFree || !isEnough) return;
    UIUtil::SetText(label_RewardValue, Items::Utility::GetItemNameWithCount(ItemTBL::GetMoneyTID(room.joinFeeType),
                                                                            room.memberCount * room.joinFee));
    Manage::Utility::SetMoneyIcon(sprite_Money, room.joinFeeType);
}
