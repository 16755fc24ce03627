#pragma once
#include "facts/today/LiveMatches.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"
#include "ui/widgets/Countdown.h"

class Button;
class Text;
class TodayMatchPredictItemUI;
class UnitItemUI;
class UnitPoolUI;

// Today's games: the player calls their winners, and sends what he has called.
class TodayModeMatchPredictSceneUI : public UIBase {
public:
    void Apply();  // as the service tells it; what wasn't sent is forgotten
    std::vector<Today::LiveMatchPredictData> predictions() const;  // those that he changed
    bool isModified() const;

    Action<> onSubmit;
    Action<const std::string&> onMatchDetailInfo;

protected:
    void OnFrame() override;

private:
    void ApplyTimeState();
    void ApplyMatchInfoList();
    void ApplyPredictCount();
    void SetPredict(const std::string& gameKey, int teamTID);
    void ShowRemainTime();
    void OnClickSubmit() { onSubmit(); }
    void OnOpenRewardPopup();

    Ref<SceneObject> activePage, inActiveGroup;
    Ref<Text> label_TodayDate, label_State, label_RemainTime, label_PredictCount;
    Ref<UnitPoolUI> items;
    Ref<UnitItemUI> itemUI;  // what so many right calls pay
    Ref<SceneObject> label_RewardEmpty;
    Ref<Button> button_Submit;
    Today::TodayLiveMatchPredictManager tempPredicts;
    Countdown remainTime;

    FIELDS(UIBase, activePage, inActiveGroup, label_TodayDate, label_State, label_RemainTime, label_PredictCount, items,
           itemUI, label_RewardEmpty, button_Submit)
    METHODS(OnClickSubmit, OnOpenRewardPopup)
};
