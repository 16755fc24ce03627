#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "ui/UIBase.h"

class Image;
class Text;

// What is in a room's pot: the fees of all its members.
class ChampionshipCustomRoomRewardUI : public UIBase {
public:
    void Apply(const Championship::RoomInfo& room);

private:
    Ref<SceneObject> go_Reward;
    Ref<Image> sprite_Money;
    Ref<Text> label_NotEnough, label_EmptyReward, label_RewardValue, label_Shares;

    FIELDS(UIBase, go_Reward, sprite_Money, label_NotEnough, label_EmptyReward, label_RewardValue, label_Shares)
};
