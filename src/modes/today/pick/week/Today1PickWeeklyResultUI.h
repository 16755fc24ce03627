#pragma once
#include "facts/today/PickData.h"
#include "ui/UIBase.h"

class PlayerCard_Normal;
class Text;
class UnitItemUI;

// A day of a week that is over.
class Today1PickWeeklyResultItemUI : public Component {
public:
    void Apply(const Today::PickPlayerData& pick);

private:
    Ref<Text> txt_date, txt_point;
    Ref<PlayerCard_Normal> card_pick;
    Ref<SceneObject> cardRoot, notChoiceGroup, goRest;

    FIELDS(Component, txt_date, txt_point, card_pick, cardRoot, notChoiceGroup, goRest)
};

// How a week came out, and what it has brought. Several that are over are shown one after the other.
class Today1PickWeeklyResultUI : public UIBase {
public:
    static void Open();  // with the oldest that he hasn't seen; nothing when there is none
    void OnBackKey() override { OnClickClose(); }

private:
    void Apply(const Today::PickWeeklyResultInfo& week);
    void ApplyReward(const Today::PickWeeklyResultInfo& week);
    void OnClickClose();

    std::vector<Ref<Today1PickWeeklyResultItemUI>> itemUI;  // Monday first
    Ref<UnitItemUI> itemUnit;
    Ref<Text> txt_week, txt_rank, txt_point;
    Ref<SceneObject> go_Reward, go_NoReward;

    FIELDS(UIBase, itemUI, itemUnit, txt_week, txt_rank, txt_point, go_Reward, go_NoReward)
    METHODS(OnClickClose)
};
