#include "ui/alarm/AlarmBoxUI.h"

#include <algorithm>
#include <array>

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "facts/missions/GrowthMission.h"
#include "facts/quickmatch/QuickMatchCommonDefineTBL.h"
#include "foundation/settings/GameSetting.h"
#include "foundation/timers/InvokeManager.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "runtime/ui/Touches.h"
#include "texts/Alarms.h"
#include "texts/Friends.h"
#include "ui/GameSleepUI.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/alarm/Stamping.h"
#include "ui/app/AppMove.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"
#include "ui/widgets/UnitTweener.h"

COMPONENT(AlarmBoxUI)

using namespace AlarmBox;
using Manage::Utility::GetStringFormat;

namespace {
constexpr auto quietMoment = "Alarm";
Action<> waiting;  // the latest that was done
bool isHeld = false;

// Behind a box or over a show nobody would see it, or want to; and neither a match nor a run of games is left for it.
// Whoever comes to a new place looks at that first.
bool isQuiet() {
    constexpr double firstLook = 1;
    return Clock::SinceScene() >= firstLook && !GameSetting::IsAutoPlaying && !AlarmBoxUI::isShowOn() &&
           !MainUI::IsActiveUI(UI::SystemMessageBox) && !MainUI::IsActiveUI(UI::MessageBox) &&
           !MainUI::IsActiveUI(UI::GamePlayScene);
}

void OpenWaiting() {
    if (!isQuiet()) return;
    InvokeManager::Inst().CancelInvoke(quietMoment);
    waiting.Take()();
}
}  // namespace

void AlarmBoxUI::Hold(bool value) { isHeld = value; }

bool AlarmBoxUI::isShowOn() {
    constexpr std::array shows{UI::RewardEffectBoxUI, UI::ShopPackageOpenBoxUI, UI::CardPackOpenUI,
                               UI::ShopConditionBoxUI};
    return isHeld || std::ranges::any_of(shows, MainUI::IsActiveUI);
}

Ref<AlarmBoxUI> AlarmBoxUI::instance() { return MainUI::GetUI<AlarmBoxUI>(UI::AlarmBoxUI); }

void AlarmBoxUI::OnDailyMissionComplete(const Row<MissionRepeatTBLData>& mission, OnAction onAction) {
    if (mission) OpenMission(Texts::missions, AppString::GetString(mission->titleID), std::move(onAction));
}

void AlarmBoxUI::OnAchievementComplete(const Row<AchievementTBLData>& achievement, OnAction onAction) {
    if (achievement) OpenMission(Texts::achievements, AppString::GetString(achievement->titleID), std::move(onAction));
}

void AlarmBoxUI::OnMission_GrowthComplete(const Row<MissionGrowData>& mission, OnAction onAction) {
    if (auto season = mission ? MissionGrowGroupTBL::GetData(mission->seasonTID) : nullptr)  // each counts from 1
        OpenMission(season->titleID, Mission::Growth::Utility::GetGrowthNumNameString(*mission), std::move(onAction));
}

void AlarmBoxUI::OnAuctionsOver(std::string_view player, int count, OnAction onAction) {
    OpenWhenQuiet(
        count > 1 ? GetStringFormat(Texts::auctionsAreOver, count) : GetStringFormat(Texts::auctionIsOver, player),
        std::move(onAction), AUCTION_DURATION);
}

// For having come, the missions' badge is enough; and a newcomer's first game ends with its score, not with chores.
void AlarmBoxUI::OpenMission(int kind, std::string_view title, OnAction action) {
    if (Welcome::isStamping() || UserInfo::Inst().isCreate) return;
    OpenWhenQuiet(GetStringFormat(Texts::kindAndDone, AppString::GetString(kind), title), std::move(action));
}

void AlarmBoxUI::OpenWhenQuiet(std::string text, OnAction action, float duration) {
    auto box = instance();
    if (!box) return;
    waiting = Bind(box.get(), [box = box.get(), text = std::move(text), action = std::move(action), duration] {
        box->Open(AlarmType::Mission, text, action);
        box->delayTime = duration;
        box->OnOpenTween();
    });
    InvokeManager::Inst().Invoke(quietMoment, OpenWaiting, 0, true);
    OpenWaiting();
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
    Open(AlarmType::Invite, desc, std::move(action));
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

// Between the title and the buttons, over the money, where there is room for it. News of a mission rather covers the
// title: the guide's button stays free, which the player may be about to press for that very mission.
void AlarmBoxUI::FitIntoTopBar() {
    constexpr float widest = 720, least = 380, margin = 12;
    float left = -widest / 2, right = widest / 2;
    if (auto bar = MainTopUI::instance(); bar && bar->isActive()) {
        auto boxOf = [&](Ref<LayoutRect>& known, std::string_view name) {
            if (!known) known = bar->object().FindBelow(name)->rect();
            return known->WorldBox();
        };
        const LayoutRect& screen = *object().rect();
        const bool isOfMission = type == AlarmType::Mission;
        const Box title = boxOf(barTitle, "Title"),
                  button = isOfMission ? MainTopUI::GuideDock()->WorldBox() : boxOf(barShop, "button_Shop");
        const float begin = isOfMission ? screen.ToLocal(title.min).x : screen.ToLocal(title.max).x + margin;
        const float end = screen.ToLocal(button.min).x - margin;
        if (end - begin >= least) left = begin, right = std::min(end, begin + widest);
    }
    rt_Box->SetWidth(right - left);
    rt_Box->SetPosition({(left + right) / 2, rt_Box->Position().y});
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
    CancelCall(&AlarmBoxUI::OnTimeUp);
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
    if (remainSec < 1) return OnClickClose();
    UIUtil::SetText(text_RemainSec, std::to_string(remainSec--));
    CallLater(&AlarmBoxUI::CountDown, 1);
}

void AlarmBoxUI::OnOpenTween() {
    CancelCall(&AlarmBoxUI::OnTimeUp);
    unit_Tweener->SetBeginState();
    unit_Tweener->PlayForward();
}

void AlarmBoxUI::OnCloseTween() {
    CancelCall(&AlarmBoxUI::OnTimeUp);
    unit_Tweener->PlayReverse();
}

// It stays for who is about to press something on it.
void AlarmBoxUI::OnTimeUp() {
    constexpr float aMoment = 0.5f;
    rt_Box->WorldBox().contains(Touches::pointer().position) ? CallLater(&AlarmBoxUI::OnTimeUp, aMoment)
                                                             : OnCloseTween();
}

void AlarmBoxUI::OnTweenComplete(bool isForward) {
    if (!isForward)
        SetActive(false);
    else if (delayTime <= 0)
        OnCloseTween();
    else
        CallLater(&AlarmBoxUI::OnTimeUp, delayTime);
}

// The answer comes last: what it does may raise the next alarm.
void AlarmBoxUI::OnClickAction() {
    StopTimer();
    OnCloseTween();
    onAction.Take()(ButtonID::Ok);
}

void AlarmBoxUI::OnClickClose() {
    StopTimer();
    if (unit_Tweener->isPlaying())
        delayTime = 0;  // it leaves as soon as it is there
    else
        OnCloseTween();
    onAction.Take()(ButtonID::Cancel);
}
