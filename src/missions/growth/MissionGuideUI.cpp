#include "missions/growth/MissionGuideUI.h"

#include "account/UserInfo.h"
#include "club/scene/MyClubSubScene.h"
#include "facts/locks/ContentsLock.h"
#include "facts/missions/MissionManager.h"
#include "facts/missions/MissionTables.h"
#include "foundation/base/SceneChangeSubject.h"
#include "foundation/scenes/SceneType.h"
#include "foundation/settings/GameSetting.h"
#include "match/tutorial/TutorialOpenPopupUI.h"
#include "missions/growth/GrowthMissionGuideUI.h"
#include "missions/growth/MissionGuideMainUI.h"
#include "missions/growth/MissionGuideTutorialUI.h"
#include "modes/challenge/scene/ChallengeSubScene.h"
#include "modes/championship/scene/ChampionshipSubScene.h"
#include "modes/quickmatch/QuickMatchSubSceneX.h"
#include "modes/today/scene/TodayModeSubScene.h"
#include "presentation/sound/AppSound.h"
#include "protocol/missions/Growth.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/locks/ContentsLockUI.h"
#include "ui/reward/RewardEffectBoxUI.h"
#include "ui/topbar/MainTopUI.h"

OTHER_POPUPS(CardFilterBoxUI, MissionBoxUI)

COMPONENT(MissionGuideUI)
POPUP(MissionGuideUI, 9, Popup::Page, 920, UIResc(1037), true)

using Mission::Growth::GrowthState;

namespace {
void ShowProgress() {
    MissionGuideUI::Setting();
    MissionGuideUI::Refresh();
    MissionGuideUI::EffectRefresh();
}
const bool followsMissions = FollowAlways(ShowProgress, Mission::Growth::GrowthMission::changed);
const int pointsAgain = RewardEffectBoxUI::onSeen().Add(MissionGuideUI::EffectRefresh);
const int hidesInPractice = TutorialOpenPopupUI::onStart().Add(MissionGuideUI::ActiveFalse);

template <class... SubScene>
bool IsNoneOf(int subScene, SubScene... these) {
    return ((subScene != +these) && ...);
}

// The guide keeps out of the login and out of matches, from their loading to their result.
bool IsPlaceForGuide(SceneType scene, int subScene) {
    using Club = MyClubSubSceneType;
    using Quick = QuickMatchSubSceneX::Type;
    using Cup = ChampionshipSubScene::Type;
    using Challenge = ChallengeSubSceneType;
    using Today = TodayModeSubScene::Type;
    switch (scene) {
        case SceneType::LogoScene:
        case SceneType::LoginScene:
        case SceneType::GamePlayScene: return false;
        case SceneType::MyClubScene:
            return IsNoneOf(subScene, Club::VersusMatchStart, Club::VersusMatchResult, Club::SeasonLoad,
                            Club::SeasonMatchFinish, Club::SeasonMatchResult, Club::SeasonMatchQuick,
                            Club::SeasonMatchSimul);
        case SceneType::QuickMatchSceneX: return IsNoneOf(subScene, Quick::MatchResult, Quick::MatchStart);
        case SceneType::ChampionshipScene:
            return IsNoneOf(subScene, Cup::CustomMatchStart, Cup::CustomMatchResult, Cup::OfficialMatchStart,
                            Cup::OfficialMatchResult);
        case SceneType::ChallengeScene:
            return IsNoneOf(subScene, Challenge::RankBreakerMatchStart, Challenge::RankBreakerMatchResult);
        case SceneType::TodayModeScene: return IsNoneOf(subScene, Today::MatchStart, Today::MatchResult);
        default: return true;
    }
}
}  // namespace

Ref<MissionGuideUI> MissionGuideUI::instance() { return MainUI::GetUI<MissionGuideUI>(UI::MissionGuideUI); }

const Mission::Growth::GrowthSeason* MissionGuideUI::growthSeason() const {
    return MissionManager::Inst().growthMission.Find(seasonTID);
}

const Mission::Growth::GrowthBase* MissionGuideUI::curGrowthMission() const {
    return MissionManager::Inst().GetGrowthDoing(seasonTID);
}

void MissionGuideUI::Create() {
    if (!instance()) MainUI::Open(UI::MissionGuideUI, false);
    Setting();
}

bool MissionGuideUI::isActiveMain() {
    return !MissionManager::Inst().growthMission.isAllClear && !ContentsLock::IsLock(Mission::Growth::contentsID);
}

void MissionGuideUI::Setting() {
    auto guide = instance();
    if (guide && !guide->group_MainUI->isActive() && !guide->group_TutorialUI->isActive()) guide->Load();
}

void MissionGuideUI::Refresh() {
    auto guide = instance();
    if (!guide) return;
    guide->SetActive(guide->isWelcomeHere && isActiveMain());
    guide->RefreshUI();
}

void MissionGuideUI::Open(bool showMain) {
    auto guide = instance();
    if (!guide) return;
    guide->HideMain();
    Setting();
    Refresh();
    if (showMain && guide->isActive()) guide->ShowMain();
}

void MissionGuideUI::Close() {
    if (auto guide = instance()) guide->OnClose();
}

void MissionGuideUI::ShowTutorialScreen() {
    Open(false);
    auto guide = instance();
    if (!guide || !guide->isActive() || !guide->growthSeason()) return;
    guide->InActiveEffect();
    guide->group_TutorialUI->Open(*guide->growthSeason());
}

bool MissionGuideUI::isOnTutorial() {
    auto guide = instance();
    return guide && guide->isActive() && guide->group_TutorialUI->isActive();
}

bool MissionGuideUI::isOpened() {
    auto guide = instance();
    return isOnTutorial() || (guide && guide->isActive() && guide->group_MainUI->isActive());
}

void MissionGuideUI::EffectRefresh() {
    if (auto guide = instance()) guide->ActiveEffect();
}

void MissionGuideUI::ActiveFalse() {
    if (auto guide = instance()) guide->isWelcomeHere = false;
    Refresh();
}

void MissionGuideUI::Init() {
    InActiveEffect();
    group_TutorialUI->SetActive(false);
    group_MainUI->onChangePage = Bind(this, &MissionGuideUI::OnChangePage);
    HideMain();
    if (!sceneObserver)
        sceneObserver = SceneChangeSubject::Inst().AddObserver(Bind(this, &MissionGuideUI::OnOffBySceneChange));
}

void MissionGuideUI::OnRemoved() { SceneChangeSubject::Inst().RemoveObserver(sceneObserver); }

bool MissionGuideUI::Shuts() {
    for (auto* over : {&UI::MessageBox, &UI::CardFilterBoxUI})  // a pack's choice may follow a step's reward
        if (MainUI::IsActiveUI(*over)) return false;
    if (group_TutorialUI->isActive()) return group_TutorialUI->Shuts();
    if (!group_MainUI->isActive()) return false;
    HideMain();
    return !MainUI::IsActiveUI(UI::MissionBoxUI);  // the panel lay behind that box, which the key is meant for
}

// The place moves with the length of the player's name and his money.
void MissionGuideUI::OnLateFrame() {
    auto dock = MainTopUI::GuideDock();
    group_Docked->SetActive(bool(dock));
    if (!dock) return;
    auto& docked = *group_Docked->rect();
    Vec3 place = dock->WorldPosition();
    if (Vec3 off = place - docked.WorldPosition(); std::abs(off.x) + std::abs(off.y) > 0.1f)
        docked.SetWorldPosition(place);
}

void MissionGuideUI::OnOffBySceneChange() {
    auto& change = SceneChangeSubject::Inst();
    isWelcomeHere = IsPlaceForGuide(SceneType(change.mainSceneType()), change.subSceneType());
    Open(false);
    if (!isWelcomeHere || UserInfo::Inst().awaitsFirstStamp) return;
    ActiveEffect();
    EffectRedBeanReward();  // it takes the hand's place
}

// The season that he has looked at last, or else the first that he hasn't finished.
void MissionGuideUI::Load() {
    auto& book = MissionManager::Inst().growthMission;
    auto* season = book.Find(GameSetting::guideMissionSeason);
    if (!season || season->isSeasonClear) season = book.FindNotClearSeason();
    if (!season) return;
    seasonTID = season->tblData->tID;
    if (GameSetting::guideMissionSeason != seasonTID)
        GameSetting::UpdateSetting(SettingType::GuideMissionSeason, seasonTID);
}

void MissionGuideUI::RefreshUI() {
    auto* mission = curGrowthMission();
    if (!mission || MissionManager::Inst().growthMission.isAllClear) return;
    auto& season = *growthSeason()->tblData;
    auto& [r, g, b, a] = season.uiColor;
    for (auto& graphic : effect_Sprite_Color) graphic->SetColor({r / 255.f, g / 255.f, b / 255.f, a / 255.f});
    UIUtil::SetText(Label_MissionSamllNo, "{0:D2}", mission->mission->orderBy);
    UIUtil::SetImage(image_Small, UIUtil::GetAtlas("MainMenu"), season.rescName_s);
    group_MainUI->Apply(*growthSeason());
    EffectRedBeanReward();
    if (contentsLockUI) contentsLockUI->Initialize();
}

void MissionGuideUI::ShowMain() {
    constexpr float untilTheLight = 0.3f;
    ShowMainParts(true);
    CallLater(&MissionGuideUI::EffectGroupActiveTime, untilTheLight);
    AppSound::PlayUISound(UIEffectSound::GrowMissionOpen);
}

void MissionGuideUI::HideMain() {
    CancelCall(&MissionGuideUI::EffectGroupActiveTime);
    UIUtil::SetActive(effect_Group, false);
    ShowMainParts(false);
}

void MissionGuideUI::ShowMainParts(bool isShown) {
    group_MainUI->SetActive(isShown);
    UIUtil::SetActive(button_Small, !isShown);
    for (auto& ui : uis) UIUtil::SetActive(ui, isShown);
    EffectRedBeanReward();
}

void MissionGuideUI::EffectGroupActiveTime() { UIUtil::SetActive(effect_Group, true); }

void MissionGuideUI::EffectRedBeanReward() {
    auto* mission = curGrowthMission();
    bool waits = mission && mission->state == GrowthState::Reward;
    UIUtil::SetActive(group_RedNotice, waits);
    UIUtil::SetActive(group_MainRedNotice, waits);
    if (waits) UIUtil::SetActive(group_HandNotice, false);
}

// A hand points at the guide during the first steps of all.
void MissionGuideUI::ActiveEffect() {
    auto* mission = curGrowthMission();
    auto defines = MissionEffectDefineTBL::GetDatas();
    if (!mission || defines.empty()) return;
    auto& define = defines.front();
    bool isWanted = define.MissionIcon_Notice_Effect_Setting == 1;
    bool isEarly =
        growthSeason()->tblData->orderBy == 1 && mission->mission->orderBy <= define.MissionIcon_Notice_Count_Setting;
    UIUtil::SetActive(group_HandNotice, isWanted && isEarly && !MissionManager::Inst().growthMission.isFollowed);
    if (!isWanted || !define.MissionIcon_Notice_Time_Setting) return;
    CancelCall(&MissionGuideUI::InActiveEffect);
    CallLater(&MissionGuideUI::InActiveEffect, float(define.MissionIcon_Notice_Time_Setting));
}

void MissionGuideUI::InActiveEffect() {
    for (auto& notice : {group_HandNotice, group_RedNotice, group_MainRedNotice}) UIUtil::SetActive(notice, false);
}

void MissionGuideUI::OnChangePage(int chosenTID) {
    GameSetting::UpdateSetting(SettingType::GuideMissionSeason, chosenTID);
    Load();
    RefreshUI();
    ActiveEffect();
}

void MissionGuideUI::OnClickOpen() {
    if (!isOnTutorial() && !group_MainUI->isActive()) ShowMain();
}

void MissionGuideUI::OnClose() {
    if (!group_MainUI->isActive()) return;
    AppSound::PlayUISound(UIEffectSound::GrowMissionClose);
    HideMain();
}

void MissionGuideUI::OnClickMove() {
    auto* mission = curGrowthMission();
    if (isOnTutorial() || !mission || mission->state != GrowthState::Doing) return;
    AppSound::PlayUISound(UIEffectSound::Ok);
    MissionManager::Inst().growthMission.isFollowed = true;
    UIUtil::SetActive(group_HandNotice, false);
    GrowthMissionGuideUI::LeadTo(*mission);
}

void MissionGuideUI::OnClickReward() {
    auto* mission = curGrowthMission();
    if (isOnTutorial() || !mission || mission->state != GrowthState::Reward) return;
    AppSound::PlayUISound(UIEffectSound::Ok);
    Net::GProtocol::OnSend_R_MISSION_GROW_REWARD(seasonTID);
    HideMain();
}
