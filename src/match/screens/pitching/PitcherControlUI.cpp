#include "match/screens/pitching/PitcherControlUI.h"

#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TextUtility.h"
#include "foundation/settings/GameSetting.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/tables/GameDelayPolicyTBL.h"
#include "match/screens/GameUtilScreen.h"
#include "match/screens/pitching/MatchPitcherUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/asset/Atlas.h"
#include "runtime/object/Reflect.h"
#include "texts/MatchPitching.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/PitchColor.h"
#include "ui/widgets/cards/PitchGrade.h"

COMPONENT(PitcherControlBase)
COMPONENT(PitcherControlUI)
COMPONENT(PitcherControlUI_v2)

void PitcherControlBase::Attach(PitchingScreen& screen) {
    ShowCatcherLead(GameSetting::IsPlayOptionCatcherLead);
    pitcherUI = &screen;
    for (size_t slot = 0; slot < item_pitchType.size(); ++slot)
        item_pitchType[slot]->toggle_Object->onChange.Add([this, slot](bool isOn) {
            if (!isOn) return;
            selected = PitchType(slot);
            onChange();
        });
}

void PitcherControlBase::OnEnter(State state) {
    SetActive_PitchLog(false);
    CommonControlUI::OnEnter(state);
}

bool PitcherControlBase::IsShownIn(State state) const {
    return Match::IsAnyOf(state, State::Ready2Hit, State::ThrowRelease);
}

void PitcherControlBase::Apply(State state) {
    const bool isChoosing = state == State::Ready2Hit;
    for (auto item : {Function::PitchLog, Function::CatcherLead, Function::Balls, Function::Camera})
        ShowItem(item, isChoosing);
    if (!isChoosing) return;
    Set();
    Select(selected);
    pitcherUI->OnCatcherLead(GameSetting::IsPlayOptionCatcherLead);
}

void PitcherControlBase::ShowItem(Function item, bool value) { UIUtil::SetActive(Item(item), value); }

void PitcherControlBase::Set() {
    const Match::Player* pitcher = Match::Instance::defenseTeam().pitcher();
    if (!pitcher) return;
    for (size_t slot = 0; slot < item_pitchType.size(); ++slot) {
        CommonControlItemUI& item = *item_pitchType[slot];
        const PlayerPitchStat* pitch = pitcher->playerAttribute->GetPitch(PitchType(slot));
        item.SetActive(pitch && pitch->isValid());
        if (!item.isActive()) continue;
        item.SetSprite(Match::MatchUtility::GetPitchGrade(*atlas, pitch->average()).sprite);
        item.SetText(Manage::Utility::GetPitchTypeString(pitch->pitchTID));
        item.SetImageColor(PitchColor(pitch->pitchTID), 1);
    }
    // The pitch that was left selected may be one of another pitcher.
    if (pitcher->playerAttribute->GetPitchTID(selected) <= 0)
        Select(pitcher->playerAttribute->GetPitchTypeByID(pitcher->playerAttribute->GetFirstPitchTID()));
}

void PitcherControlBase::Select(PitchType slot) {
    if (size_t(slot) >= item_pitchType.size()) return;
    selected = slot;
    for (size_t other = 0; other < item_pitchType.size(); ++other)
        item_pitchType[other]->toggle_Object->SetOn(other == size_t(slot));
    onChange();
}

void PitcherControlBase::ShowCatcherLead(bool isOn) {
    if (auto item = Item(Function::CatcherLead)) item->toggle_Object->SetOn(isOn);
}

void PitcherControlBase::SetCatcherLead(bool isOn) {
    if (pitcherUI && isOn != GameSetting::IsPlayOptionCatcherLead) pitcherUI->OnCatcherLead(isOn);
}

void PitcherControlBase::RefreshHold(bool isOffered) {
    for (int base = 0; base < 3; ++base) {
        auto item = Item(+Function::Hold1B + base);
        const Match::Player* runner =
            Match::Instance::GetPlayer(Match::E_PLAYER_POSITION(+Match::ePP_RUNNER_1B + base));
        UIUtil::SetActive(item, isOffered && runner);
        if (item && runner) item->SetText(std::to_string(runner->playerBase->GetStat(PlayerDetailStat::R_Speed)));
    }
}

void PitcherControlBase::Hold(Match::BaseType base) {
    Match::Instance::gameInterface().OnHold(base);
    Confirm();
}

void PitcherControlBase::OnIBB() {
    pitcherUI->OnBalls();
    Confirm();
}

void PitcherControlBase::OnPitchPress() { pitcherUI->OnPitchPress(); }

void PitcherControlBase::OnPitchRelease() {
    if (pitcherUI) pitcherUI->OnPitchRelease();
}

void PitcherControlBase::OnCameraChange() {
    Match::Instance::gameInterface().OnViewCamChange();
    Confirm();
}

void PitcherControlBase::OnPitchLogPress() {
    SetActive_PitchLog(true);
    Confirm();
}

void PitcherControlBase::SetActive_PitchLog(bool isOn) {
    if (isOn == isLogOpen) return;
    isLogOpen = isOn;
    if (!pitcherUI) return;
    pitcherUI->ShowPitchLog(isOn);
    UIUtil::SetActive(obj_group_pitchType, !isOn);
    UIUtil::SetActive(obj_group_left, !isOn);
    ShowItem(Function::Balls, !isOn);
    ShowItem(Function::Pitch, !isOn);
}

void PitcherControlBase::Confirm() const {
    if (!isSilent) AppSound::PlayUISound(UIEffectSound::Select);
}

void PitcherControlUI::Attach(PitchingScreen& screen) {
    const auto chosen = GameSetting::isAutoPitchRelease ? Function::AutoRelease : Function::ManualRelease;
    if (auto item = Item(chosen)) item->toggle_Object->SetOn(true);
    PitcherControlBase::Attach(screen);
}

void PitcherControlUI::SetAutoRelease(bool isOn) {
    if (auto* screen = dynamic_cast<MatchPitcherUI*>(pitcherUI.get())) screen->OnAutoRelease(isOn);
}

void PitcherControlUI::Apply(State state) {
    UIUtil::SetActive(obj_group_release, state == State::Ready2Hit);
    RefreshHold(true);
    for (auto base : {Function::Hold1B, Function::Hold2B, Function::Hold3B})
        if (auto item = Item(base)) item->SetButtonEnable(Match::Instance::gameInfo().CheckAvailableHold());
    RefreshIBB();
    PitcherControlBase::Apply(state);
}

// Only against a person are walks counted.
void PitcherControlUI::RefreshIBB() {
    constexpr int few = 3;
    constexpr size_t count = 1;  // of the item's texts
    auto item = Item(Function::Balls);
    if (!item) return;
    const Match::GameInfo& game = Match::Instance::gameInfo();
    const bool isCounted = Match::Instance::gameMgr->isNetworkGame();
    const int limit = GameDelayPolicyTBL::GetLimit(GameDelayPolicyType::IBB), left = limit - game.IBBCount;
    item->SetText(
        isCounted ? Manage::Utility::GetStringFormat(left > few ? Texts::walksLeft : Texts::fewWalksLeft, left, limit)
                  : "",
        count);
    item->SetButtonEnable(!isCounted || game.CheckAvailableIBB());
}

void PitcherControlUI_v2::Apply(State state) {
    const bool isChoosing = state == State::Ready2Hit;
    RefreshHold(!isChoosing);
    UIUtil::SetActive(obj_group_pitchType, isChoosing);
    if (auto item = Item(Function::Pitch)) item->SetText(isChoosing ? Texts::pitch : Texts::release);
    if (auto item = Item(Function::Balls)) item->SetButtonEnable(Match::Instance::gameInfo().CheckAvailableIBB());
    PitcherControlBase::Apply(state);
}
