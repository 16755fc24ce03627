#pragma once
#include "runtime/base/Enum.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Button;
class LayoutRect;
class Text;
class UnitTweener;
struct AchievementTBLData;
struct MissionGrowData;
struct MissionRepeatTBLData;

namespace AlarmBox {
ENUM(ButtonID, Ok, Cancel)
ENUM(ButtonType, None, Ok, OkCancel)
ENUM(TextType, OnlyText, IconText)
ENUM(AlarmType, None, Mission, Invite)
}  // namespace AlarmBox

// Slides in over any screen to tell what happened elsewhere, and offers to go there. It leaves by itself; an invitation
// that runs out is declined, and news waits until it is answered. Otherwise a new alarm takes the place of the one
// before, which then gets no answer.
class AlarmBoxUI : public UIBase {
public:
    using OnAction = Action<AlarmBox::ButtonID>;
    static constexpr float MISSION_POPUP_DURATION = 3;  // seconds

    static Ref<AlarmBoxUI> instance();  // the one box
    static void OnDailyMissionComplete(const Row<MissionRepeatTBLData>& mission, OnAction onAction);
    static void OnAchievementComplete(const Row<AchievementTBLData>& achievement, OnAction onAction);
    static void OnMission_GrowthComplete(const Row<MissionGrowData>& mission, OnAction onAction);
    static void OnFriendlyMatch(std::string_view friendName, OnAction onAction);
    static void OnFriendInvite(std::string_view friendName, std::string_view roomName, OnAction onAction);
    static OnAction MoveOnOk(int moveID);  // to that place of AppMove

    static void Close(bool isTween, bool isOnAction);  // isOnAction: it was declined
    static void ResetPosition();                       // out of sight, for shows that need the whole screen

    void Init() override;
    void Reset();
    AlarmBox::AlarmType alarmType() const { return type; }
    bool isInviting() const { return onAction && isCallPending(&AlarmBoxUI::CountDown); }  // and waits for an answer

protected:
    void OnLateFrame() override { TakePlace(); }  // the bar may come, or change, below it

private:
    static void OpenMission(int kind, std::string_view title, OnAction action);
    void OpenInvite(std::string_view desc, int seconds, OnAction action);
    void Open(AlarmBox::AlarmType alarm, std::string_view desc, OnAction action);
    static constexpr float widest = 720, least = 380, margin = 12;
    struct Place {
        float left = -widest / 2, right = widest / 2, top = -1;
    };
    void TakePlace();
    Place BelowScore() const;
    Place BesideRun(const SceneObject& run);
    Place BesideTitle(const SceneObject& bar);
    float WantedWidth() const;
    Box BoxOf(Ref<LayoutRect>& known, const SceneObject& parent, std::string_view name) const;
    void ApplyFrame(AlarmBox::ButtonType buttons, AlarmBox::TextType text);
    void ApplyButtonName(int ok, int cancel);
    void SetDesc(std::string_view desc);
    void ApplyTimer(int seconds);
    void StopTimer() { CancelCall(&AlarmBoxUI::CountDown); }
    void CountDown();
    void OnOpenTween();
    void OnCloseTween();
    void OnTweenComplete(bool isForward);
    void OnClickAction();
    void OnClickClose();

    Ref<UnitTweener> unit_Tweener;
    Ref<LayoutRect> rt_Box;
    Ref<LayoutRect> barTitle, barShop, runBar;  // once they were looked for
    Ref<SceneObject> onlyTextGroup, buttonOnlytext, group_Timer;
    Ref<Button> button_Ok, button_Cancel;
    Ref<Text> text_OkButton, text_CancelButton, text_RemainSec;
    std::vector<Ref<Text>> text_Descs;  // one in each group
    OnAction onAction;
    AlarmBox::AlarmType type{};
    float delayTime = 0;  // seconds that it stays
    int remainSec = 0;

    FIELDS(UIBase, unit_Tweener, rt_Box, onlyTextGroup, buttonOnlytext, group_Timer, button_Ok, button_Cancel,
           text_OkButton, text_CancelButton, text_RemainSec, text_Descs)
    METHODS(OnClickAction, OnClickClose)
};
