#include "ui/alarm/AlarmBoxUI.h"

#include <algorithm>
#include <deque>

#include "cards/utility/TextUtility.h"
#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "facts/missions/AchievementTables.h"
#include "facts/missions/GrowthMission.h"
#include "facts/quickmatch/QuickMatchCommonDefineTBL.h"
#include "foundation/settings/GameSetting.h"
#include "foundation/timers/InvokeManager.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "texts/Alarms.h"
#include "texts/Friends.h"
#include "ui/GameSleepUI.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMove.h"
#include "ui/app/AppScene.h"
#include "ui/app/Moment.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"
#include "ui/widgets/UnitTweener.h"

COMPONENT(AlarmBoxUI)
POPUP(AlarmBoxUI, 7, Popup::Page, 1000, UIResc("In_Common", "AlarmBoxUI"), true)
OTHER_POPUPS(MyClubSeasonAutoPlayUI)

using namespace AlarmBox;
using Manage::Utility::GetStringFormat;

namespace {
constexpr auto nextTurn = "Alarm";
std::deque<Action<>> waiting;

void OpenNext() {
    if (!Moment::isForNews() || MainUI::IsActiveUI(UI::AlarmBoxUI)) return;
    Action<> open = std::move(waiting.front());
    waiting.pop_front();
    if (waiting.empty()) InvokeManager::Inst().CancelInvoke(nextTurn);
    open();
}
}  // namespace

Ref<AlarmBoxUI> AlarmBoxUI::instance() { return MainUI::GetUI<AlarmBoxUI>(UI::AlarmBoxUI); }

void AlarmBoxUI::OnDailyMissionComplete(const Row<MissionRepeatTBLData>& mission, OnAction onAction) {
    if (mission) OpenMission(Texts::missions, AppString::GetString(mission->titleID), std::move(onAction));
}

void AlarmBoxUI::OnAchievementComplete(const Row<AchievementTBLData>& achievement, OnAction onAction) {
    if (achievement) OpenMission(Texts::achievements, AppString::GetString(achievement->titleID), std::move(onAction));
}

void AlarmBoxUI::OnMission_GrowthComplete(const Row<MissionGrowData>& mission, OnAction onAction) {
    if (mission)
        OpenMission(Texts::growthMissions, Mission::Growth::Utility::GetGrowthNumNameString(*mission),
                    std::move(onAction));
}

// At once, unless nobody would see it, or a friend waits for the answer to what is there.
void AlarmBoxUI::OpenMission(int kind, std::string_view title, OnAction action) {
    auto box = instance();
    if (!box) return;
    auto text = GetStringFormat(Texts::kindAndDone, AppString::GetString(kind), title);
    Action<> open = Bind(box.get(), [box = box.get(), text = std::move(text), action = std::move(action)] {
        box->Open(AlarmType::Mission, text, action);
        box->delayTime = MISSION_POPUP_DURATION;
        box->OnOpenTween();
    });
    if (waiting.empty() && Moment::isForNews() && !box->isInviting()) return open();
    waiting.push_back(std::move(open));
    InvokeManager::Inst().Invoke(nextTurn, OpenNext, 0, true);
}

void AlarmBoxUI::OnFriendlyMatch(std::string_view friendName, OnAction onAction) {
    int seconds = QuickMatchCommonDefineTBL::GetData(QuickMatchCommonDefineData::FRIENDLY_INVITE_DELAY_TIME);
    if (auto box = instance())
        box->OpenInvite(GetStringFormat(Texts::wantsToPlayYou, friendName), seconds, std::move(onAction));
}

void AlarmBoxUI::OnFriendInvite(std::string_view friendName, std::string_view roomName, OnAction onAction) {
    int seconds = ChampionshipDefineTBL::GetData(ChampionshipDefineData::ChampionshipInviteAcceptTime);
    if (auto box = instance())
        box->OpenInvite(GetStringFormat(Texts::invitesYouToRoom, friendName, roomName), seconds, std::move(onAction));
}

AlarmBoxUI::OnAction AlarmBoxUI::MoveOnOk(int moveID) {
    return [moveID](ButtonID answer) {
        if (answer == ButtonID::Ok) AppMove::Action(moveID);
    };
}

void AlarmBoxUI::OpenInvite(std::string_view desc, int seconds, OnAction action) {
    MessageBoxUI::Close();
    GameSleepUI::Close();  // his friend doesn't wait
    Open(AlarmType::Invite, desc, [action = std::move(action)](ButtonID answer) {
        if (answer == ButtonID::Ok) AppMove::MakeWay();
        action(answer);
    });
    ApplyTimer(seconds);
    OnOpenTween();
}

void AlarmBoxUI::Open(AlarmType alarm, std::string_view desc, OnAction action) {
    StopTimer();
    SetActive(true);
    type = alarm;
    onAction = std::move(action);
    ApplyFrame(ButtonType::OkCancel, TextType::OnlyText);
    ApplyButtonName(Texts::letsGo, Texts::notNow);
    SetDesc(desc);
}

void AlarmBoxUI::TakePlace() {
    const auto scene = AppScene::scene();
    const auto run = GameSetting::IsAutoPlaying ? MainUI::GetUI(UI::MyClubSeasonAutoPlayUI) : Ref<UIBase>();
    const auto bar = MainTopUI::instance();
    const Place place = scene && scene->HasScoreOnTop() ? BelowScore()
                        : run                           ? BesideRun(run->object())
                        : bar && bar->isActive()        ? BesideTitle(bar->object())
                                                        : Place();
    rt_Box->SetWidth(place.right - place.left);
    rt_Box->SetPosition({(place.left + place.right) / 2, place.top});
}

// In a match there is room below the score and the buttons, between what is told of the pitcher and the batter; once it
// is over, above the winners.
AlarmBoxUI::Place AlarmBoxUI::BelowScore() const {
    constexpr float ofPitcherOrBatter = 264, top = -122;
    const float right = std::min(widest / 2, object().rect()->MeasuredSize().x / 2 - ofPitcherOrBatter - margin);
    return {-right, right, top};
}

// A run of games has a bar of its own, and what lies beside that can't be pressed meanwhile.
AlarmBoxUI::Place AlarmBoxUI::BesideRun(const SceneObject& run) {
    constexpr float below = -62;
    const float begin = BoxOf(runBar, run, "RunBar").max.x + margin,
                end = object().rect()->MeasuredSize().x / 2 - margin;
    return end - begin < WantedWidth() ? Place{.top = below} : Place{begin, end};
}

// Up to the guide's button; where that is too narrow, over the money as well. News of a mission rather covers the
// title: the player may be about to press that button for that very mission.
AlarmBoxUI::Place AlarmBoxUI::BesideTitle(const SceneObject& bar) {
    const Box title = BoxOf(barTitle, bar, "Title");
    const float begin = type == AlarmType::Mission ? title.min.x : title.max.x + margin;
    float end = object().rect()->ToLocal(MainTopUI::GuideDock()->WorldBox().min).x - margin;
    if (end - begin < WantedWidth()) end = BoxOf(barShop, bar, "button_Shop").min.x - margin;
    return end - begin < least ? Place() : Place{begin, std::min(end, begin + widest)};
}

// As this box sees it.
Box AlarmBoxUI::BoxOf(Ref<LayoutRect>& known, const SceneObject& parent, std::string_view name) const {
    if (!known) known = parent.FindBelow(name)->rect();
    const Box box = known->WorldBox();
    return {object().rect()->ToLocal(box.min), object().rect()->ToLocal(box.max)};
}

// What has been done keeps to one line: a third one would lie over what is below the bar.
float AlarmBoxUI::WantedWidth() const {
    if (type != AlarmType::Mission) return least;
    const Text& words = *text_Descs.back();
    return rt_Box->MeasuredSize().x - words.rect().MeasuredSize().x + words.Preferred(0);
}

void AlarmBoxUI::Close(bool isTween, bool isOnAction) {
    auto box = instance();
    if (!box) return;
    OnAction action = box->onAction.Take();
    box->StopTimer();
    box->type = AlarmType::None;
    if (isTween)
        box->OnCloseTween();
    else
        box->Reset();
    if (isOnAction) action(ButtonID::Cancel);
}

// What hid the interface may have stopped it on its way in.
void AlarmBoxUI::ResetPosition() {
    auto box = instance();
    if (!box) return;
    box->isActive() ? box->OnOpenTween() : box->unit_Tweener->SetBeginState();
}

void AlarmBoxUI::Init() { unit_Tweener->onTweenComplete.Add(Bind(this, &AlarmBoxUI::OnTweenComplete)); }

void AlarmBoxUI::Reset() {
    CancelCall(&AlarmBoxUI::OnCloseTween);
    unit_Tweener->SetBeginState();
    SetActive(false);
}

void AlarmBoxUI::ApplyFrame(ButtonType buttons, TextType text) {
    bool isText = text == TextType::OnlyText;
    UIUtil::SetActive(onlyTextGroup, isText && buttons == ButtonType::None);
    UIUtil::SetActive(buttonOnlytext, isText && buttons != ButtonType::None);
    UIUtil::SetActive(button_Ok, buttons != ButtonType::None);
    UIUtil::SetActive(button_Cancel, buttons == ButtonType::OkCancel);
    UIUtil::SetActive(group_Timer, false);
}

void AlarmBoxUI::ApplyButtonName(int ok, int cancel) {
    UIUtil::SetText(text_OkButton, ok);
    UIUtil::SetText(text_CancelButton, cancel);
}

void AlarmBoxUI::SetDesc(std::string_view desc) {
    for (auto& text : text_Descs) UIUtil::SetText(text, desc);
}

void AlarmBoxUI::ApplyTimer(int seconds) {
    delayTime = float(seconds);
    remainSec = seconds;
    UIUtil::SetActive(group_Timer, seconds > 0);
    if (seconds > 0) CountDown();
}

void AlarmBoxUI::CountDown() {
    if (remainSec < 1) {
        OnClickClose();
        return isShown() ? void() : Reset();  // behind a show it has nowhere to leave to
    }
    UIUtil::SetText(text_RemainSec, std::to_string(remainSec--));
    CallLater(&AlarmBoxUI::CountDown, 1);
}

void AlarmBoxUI::OnOpenTween() {
    CancelCall(&AlarmBoxUI::OnCloseTween);
    unit_Tweener->SetBeginState();
    unit_Tweener->PlayForward();
}

void AlarmBoxUI::OnCloseTween() {
    CancelCall(&AlarmBoxUI::OnCloseTween);
    unit_Tweener->PlayReverse();
}

void AlarmBoxUI::OnTweenComplete(bool isForward) {
    if (!isForward) return SetActive(false);
    if (!isShown()) return;  // a show that hid it has it come in again
    if (delayTime <= 0) return OnCloseTween();
    CallLater(&AlarmBoxUI::OnCloseTween, delayTime);
}

// The answer comes last: what it does may raise the next alarm.
void AlarmBoxUI::OnClickAction() {
    StopTimer();
    OnCloseTween();
    onAction.Take()(ButtonID::Ok);
}

// On its way in it can't turn back: then it stays its time. News may still be followed meanwhile, but an invitation is
// answered once.
void AlarmBoxUI::OnClickClose() {
    if (!unit_Tweener->isPlaying()) {
        StopTimer();
        OnCloseTween();
    }
    OnAction answer = type == AlarmType::Invite ? onAction.Take() : onAction;
    answer(ButtonID::Cancel);
}
