#pragma once
#include "facts/championship/data/ChampionshipResults.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Text;
class UnitItemUI;

// How the tryouts of an official championship ended for the player, and whether he goes on. It opens whenever the
// service tells.
class ChampionshipPreliminaryResultBoxUI : public UIBase {
public:
    static void Open(const Championship::TryoutReward& result, Action<> onOk);  // once, when it is closed

    void OnBackKey() override { OnOK(); }

private:
    void Apply(const Championship::TryoutReward& result);
    void OnOK();

    Ref<SceneObject> go_WinGroup, go_LoseGroup, go_Reward;
    Ref<Text> label_ChampionshipName, label_Rank, label_Record, label_Point, label_RewardName;
    Ref<UnitItemUI> itemUnit_Reward;
    Action<> onOk;

    FIELDS(UIBase, go_WinGroup, go_LoseGroup, go_Reward, label_ChampionshipName, label_Rank, label_Record, label_Point,
           label_RewardName, itemUnit_Reward)
    METHODS(OnOK)
};
