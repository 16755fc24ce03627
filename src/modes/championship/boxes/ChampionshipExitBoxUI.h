#pragma once
#include "facts/championship/data/ChampionshipResults.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Image;
class Text;
class UnitItemUI;

// What a player takes along from a championship that he has left: his last match there, and his prize.
class ChampionshipExitBoxUI : public UIBase {
public:
    static void Open(const Championship::ChampionshipQuit& quit, Action<> onClose);

    void OnBackKey() override { Closed(); }

private:
    void Apply(const Championship::ChampionshipQuit& quit);
    void ApplyMatch(const Championship::ChampionshipQuit& quit);
    void ApplyReward(const ItemUnitEx& reward);
    void Closed();

    Ref<Text> label_RoomName, label_ResultTitle, label_Result, label_UserName, label_Score, label_RewardTitle,
        label_RewardName;
    Ref<Image> sprite_Emblem;
    Ref<SceneObject> go_Match, sprite_HR, sprite_HIT, sprite_SO, sprite_Away;  // what decided a level match
    Ref<SceneObject> go_EmptyReward, go_ValueReward;
    Ref<UnitItemUI> unit_Reward;
    Action<> onClose;

    FIELDS(UIBase, label_RoomName, label_ResultTitle, label_Result, label_UserName, label_Score, label_RewardTitle,
           label_RewardName, sprite_Emblem, go_Match, sprite_HR, sprite_HIT, sprite_SO, sprite_Away, go_EmptyReward,
           go_ValueReward, unit_Reward)
    METHODS(Closed)
};
