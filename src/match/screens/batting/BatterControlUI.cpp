#include "match/screens/batting/BatterControlUI.h"

#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameAct.h"
#include "match/rules/GameUtil.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/atbat/BatAim.h"
#include "match/screens/batting/MatchBatterUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Seen.h"
#include "texts/Batting.h"
#include "ui/UIUtil.h"

COMPONENT(BatterControlUI)

using namespace Match;

namespace {
using ContactMode = GameSetting::BATTER_CONTACT;

GameManager& Running() { return *Match::Instance::gameMgr; }
GameInterface& Orders() { return Match::Instance::gameInterface(); }
E_PLAYER_POSITION RunnerOn(int base) { return E_PLAYER_POSITION(+ePP_RUNNER_1B + base); }

enum StealMark : size_t { speedPlate, advice, chance };

void SoundSwitch(bool isOn) { AppSound::PlayUISound(isOn ? UIEffectSound::Select : UIEffectSound::UnSelect); }
}  // namespace

void BatterControlUI::Initialize(Ref<MatchBatterUI> screen) {
    batterUI = screen;
    for (ItemType item : {ready, camchange})
        Item(item)->onActive = [](State state) { return state == State::Ready2Hit; };
    Item(swing)->onActive = [](State state) { return state != State::Ready2Hit; };
    Item(bunt)->onActive = [](State state) {
        return !IsAnyOf(state, State::Ready2Hit, State::ThrowWait) && !Running().isDerby();
    };
    Item(pitchlog)->onActive = [](State state) {
        return state == State::Ready2Hit && BatAim::isNewScheme() && !Running().isDerby();
    };
    for (int base = 0; base < 3; ++base)
        Item(steal1b + base)->toggle_Object->onChange.Add([this, base](bool isOn) { OnSteal(base, isOn); });

    const GameSubMode mode = Running().gameSubMode();
    if (GameSetting::isTimingContact() && mode != GameSubMode::Quick_AI && mode != GameSubMode::MyClub_Season)
        GameSetting::UpdateSetting(SettingType::PlayBatterContact, ContactMode::Auto);
}

bool BatterControlUI::IsShownIn(State state) const {
    if (state != State::ThrowEnd) return state != State::TurnEnd;
    // A press that comes just too late is still told as one, but not once he is out or on his way to first.
    const HitResult result = Running().gameInfo->hitResult();
    return result != HitResult::StrikeOut && result != HitResult::Balls && result != HitResult::HitByPitch;
}

void BatterControlUI::Apply(State state) {
    SetActive_Contact(true);
    ShowAim();
    if (state == State::Ready2Hit) {
        isReady = false;
        isFilling = true;
        ShowChoices();
        OfferSteals();
        isFilling = false;
    } else {
        if (state == State::ThrowWait) swingSince = Clock::GameTime();
        bool isAnybodySent = false;
        for (ItemType item : {steal1b, steal2b, steal3b}) {
            Item(item)->SetToggleEnable(false);
            isAnybodySent |= Item(item)->toggle_Object->isOn();
        }
        obj_Steals->SetActive(isAnybodySent);
    }
}

void BatterControlUI::OnUpdate(State state) {
    if (state == State::ThrowWait && Running().gameInfo->isIBB) SetActive(false);
}

void BatterControlUI::SetActive_Contact(bool isShown) {
    const bool isBeforePitch = Running().GetGameState() == State::Ready2Hit && !Running().isDerby();
    obj_Contact->SetActive(isBeforePitch && isShown && !BatAim::isNewScheme());
    obj_Switches->SetActive(isBeforePitch && BatAim::isNewScheme());
}

void BatterControlUI::ShowChoices() {
    toggle_Prediction->SetOn(GameSetting::isPredictionContact());
    toggle_Auto->SetOn(GameSetting::isAutoContact());
    toggle_AutoTracking->SetOn(GameSetting::IsPlayOptionAutoTracking);
    toggle_AutoPredict->SetOn(Running().isAutoPredict);
}

void BatterControlUI::ShowAim() {
    Item(ready)->SetText(BatAim::isGuessing() ? Texts::lockInGuess : Texts::guessReady);
    obj_GuessHitNoty->SetActive(BatAim::isGuessing() && Running().GetGameState() == State::Ready2Hit);
}

// Nobody goes unless he is sent anew.
void BatterControlUI::OfferSteals() {
    bool isAnybodyOn = false;
    UIUtil::SetText(text_Steals, Texts::stealBase);
    for (int base = 0; base < 3; ++base) {
        const Player* runner = Match::Instance::GetPlayer(RunnerOn(base));
        CommonControlItemUI& item = *Item(steal1b + base);
        item.toggle_Object->SetOn(false);
        Orders().OnSteal(RunnerOn(base), false);
        item.SetToggleEnable(runner);
        item.SetActiveItemObjectAll(false);
        if (runner) OfferSteal(base, *runner);
        isAnybodyOn |= runner != nullptr;
    }
    OfferFreeBases();
    obj_Steals->SetActive(isAnybodyOn);
}

// A runner whom the bench would send is marked. His odds are told in steps of five, and are never nothing.
void BatterControlUI::OfferSteal(int base, const Player& runner) {
    constexpr float bad = 0.45f, good = 0.7f;
    const Steal::Runner& race = Running().gameAct->steal.runners[size_t(base)];
    CommonControlItemUI& item = *Item(steal1b + base);
    item.SetActiveItemObject(true, speedPlate);
    item.SetActiveItemObject(race.isEnable, advice);
    item.SetActiveItemObject(true, chance);
    item.SetText(std::to_string(int(runner.playerAttribute->GetStat(PlayerDetailStat::R_Speed, false))));
    item.SetText(Format("{0}%", std::max(int(std::round(race.safeShare * 20)), 1) * 5), 1);
    item.SetColorSetter(0, race.safeShare < bad    ? ColorSetter::State::Custom0
                           : race.safeShare < good ? ColorSetter::State::Custom1
                                                   : ColorSetter::State::Custom2);
}

// Nobody runs into a man who stays: he can go once the one ahead of him does.
void BatterControlUI::OfferFreeBases() {
    for (int base = 1; base >= 0; --base) {
        if (!Match::Instance::GetPlayer(RunnerOn(base))) continue;
        CommonControlItemUI& item = *Item(steal1b + base);
        const bool isFree =
            !Match::Instance::GetPlayer(RunnerOn(base + 1)) || Item(steal2b + base)->toggle_Object->isOn();
        if (!isFree && item.toggle_Object->isOn()) {
            item.toggle_Object->SetOn(false);
            Orders().OnSteal(RunnerOn(base), false);
        }
        item.SetToggleEnable(isFree);
        item.SetActiveItemObject(isFree, chance);
        item.SetActiveItemObject(isFree && Running().gameAct->steal.runners[size_t(base)].isEnable, advice);
    }
}

void BatterControlUI::OnSteal(int base, bool isOn) {
    if (isFilling) return;
    UIUtil::SetText(text_Steals, isOn ? Texts::goesWithPitch : Texts::stealBase);
    SoundSwitch(isOn);
    Orders().OnSteal(RunnerOn(base), isOn);
    isFilling = true;
    OfferFreeBases();
    isFilling = false;
}

void BatterControlUI::OnReady() {
    if (Running().GetGameState() != State::Ready2Hit) return;
    isReady = true;
    Orders().OnBatterReady();
}

// Swing takes Ready's place, at times by itself. A second click, or one that comes a little late, is no swing.
bool BatterControlUI::IsMeantForReady(double seenTime) const {
    constexpr double timeToNotice = 0.4;
    constexpr float soonestAnswer = 0.2f;  // to a pitch that has left the hand
    if (seenTime < swingSince + timeToNotice) return true;
    const bool isWindUp = IsAnyOf(Running().GetGameState(), State::ThrowWait, State::ThrowStart);
    return !isReady && (isWindUp || GameUtil::SeenPitchTime(seenTime) < soonestAnswer);
}

void BatterControlUI::OnSwingPress() {
    if (Running().GetGameState() == State::Ready2Hit) return OnReady();
    const double seenTime = Seen::AtTouch();
    if (IsMeantForReady(seenTime)) return;
    batterUI->AimBat(seenTime);
    Orders().OnSwing(false, GameUtil::SeenPitchTime(seenTime));
    if (Running().gameInfo->isSwing) batterUI->joystickUI->SetEnable(false);
}

void BatterControlUI::OnBuntPress() {
    SoundSwitch(true);
    Orders().OnPressBunt();
    batterUI->batterIndicatorUI->SetActive(false);
}

// Also called when the button goes away under the finger, and so when the match does.
void BatterControlUI::OnBuntRelease() {
    if (!Match::Instance::isValid() || !batterUI || !batterUI->batterIndicatorUI) return;
    SoundSwitch(false);
    Orders().OnReleaseBunt();
    batterUI->batterIndicatorUI->OnEnter(Running().GetGameState());
}

void BatterControlUI::OnCameraChange() {
    Orders().OnViewCamChange();
    SoundSwitch(true);
}

void BatterControlUI::SetActive_PitchLog(bool isOpen) {
    if (!Match::Instance::isValid() || !batterUI || !batterUI->strikeZoneUI) return;
    batterUI->ShowPitchLog(isOpen);
    if (Running().GetGameState() != State::Ready2Hit) return;
    for (ItemType item : {ready, camchange}) Item(item)->SetActive(!isOpen);
    obj_Switches->SetActive(!isOpen);
    obj_GuessHitNoty->SetActive(!isOpen);
}

void BatterControlUI::SetPredictionContact(bool isOn) {
    if (isFilling || !isOn) return;
    GameSetting::UpdateSetting(SettingType::PlayBatterContact, ContactMode::Prediction);
    batterUI->OnAutoContact();
    ShowAim();
}

void BatterControlUI::SetAutoContact(bool isOn) {
    if (isFilling || !isOn) return;
    GameSetting::UpdateSetting(SettingType::PlayBatterContact, ContactMode::Auto);
    batterUI->OnAutoContact();
    ShowAim();
}

void BatterControlUI::SetAutoTracking(bool isOn) {
    if (!isFilling) GameSetting::UpdateSetting(SettingType::PlayOptionAutoTracking, isOn);
}

void BatterControlUI::SetAutoPredict(bool isOn) {
    if (isFilling) return;
    Running().isAutoPredict = isOn;
    batterUI->predictionUI->Rest();
}
