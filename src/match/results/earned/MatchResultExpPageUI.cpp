#include "match/results/earned/MatchResultExpPageUI.h"

#include "account/LevelUtility.h"
#include "account/UserInfo.h"
#include "account/UserLevelTBL.h"
#include "cards/utility/TextUtility.h"
#include "match/missions/PlayMissionPresenter.h"
#include "presentation/sound/AppSound.h"
#include "protocol/DataGlobalProtocol.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(MatchResultExpPageUI)

using namespace Manage::Utility;

namespace {
constexpr int highestLevel = 929156;
}  // namespace

// The service's own count of the goals comes after the result.
void MatchResultExpPageUI::OnCreated() {
    DataGlobalProtocol::Received(Net::PROTOCOL_TYPE::A_MISSION_INGAME_UPDATE)
        .Add(Bind(this, [this](const Net::Result&) { ApplyMission(); }));
}

void MatchResultExpPageUI::Apply(const Match::DataManager& match) {
    if (!match.gameReward.isValid) return;
    subMode = match.gameSubMode, playType = match.playType;
    ApplyMyExp();
    ApplyAddExp(match.gameReward);
    ApplyMission();
}

void MatchResultExpPageUI::ApplyMyExp() {
    constexpr int partOfWhole = 991214, withPercent = 929206, noLevel = 813504;
    auto& account = UserInfo::Inst().account;
    UIUtil::SetText(label_Level, "{0}", account.accountLevel());

    Row<UserLevelData> level;
    int64_t exp = GetCurrLevelExp(account.accountExp, level);
    float rate = level ? GetCurrLevelExpRate(account.accountExp) : 0;
    UIUtil::SetSlider(sprite_ExpBar, rate);
    if (!level)
        UIUtil::SetText(label_ExpValue, noLevel);
    else if (level->level == UserLevelTBL::maxLevel())
        UIUtil::SetText(label_ExpValue, highestLevel);
    else
        UIUtil::SetText(label_ExpValue, withPercent, GetStringFormat(partOfWhole, exp, level->exp), rate * 100);
}

void MatchResultExpPageUI::ApplyAddExp(const Match::GameReward& reward) {
    constexpr int plus = 991215, noneGained = 991211, noMoreToGain = 991249;
    using enum Match::GameReward::Type;
    int64_t gained = reward.GetReward(EXP_Add);
    bool isMaxLevel = GetCurrLevel(reward.GetReward(EXP_Prev)) == UserLevelTBL::maxLevel();
    bool hasGained = gained > 0 && !isMaxLevel;
    UIUtil::SetActive(go_AddExpValueGroup, hasGained);
    UIUtil::SetActive(go_AddExpEmptyGroup, !hasGained);
    UIUtil::SetText(label_NoExp, isMaxLevel ? noMoreToGain : noneGained);
    UIUtil::SetText(label_AddExp, isMaxLevel ? highestLevel : plus, gained);
}

void MatchResultExpPageUI::ApplyMission() {
    constexpr int total = 991216, passed = 991217;
    auto items = PlayMissionPresenter::GetMissionItems(PlayMissionPresenter::ConvertContentsType(subMode));
    bool isSimulatedVersus = subMode == Match::GameSubMode::MyClub_Versus && playType == Match::PlayType::Simulation;
    bool isShown = !items.empty() && !isSimulatedVersus;
    auto isPassed = [](auto& item) { return item.state() != MissionItem::State::Unlock; };

    UIUtil::SetActive(go_MissionValueGroup, isShown);
    UIUtil::SetActive(go_MissionEmptyGroup, !isShown);
    UIUtil::SetText(label_TotalMission, total, int(items.size()));
    UIUtil::SetText(label_PassMission, passed, int(std::ranges::count_if(items, isPassed)));
    UIUtil::SetActive(button_Detail_LB, isShown);
}

void MatchResultExpPageUI::OnClickDetailExp() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onOpenAccountExpBox();
}

void MatchResultExpPageUI::OnClickDetailMission() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    PlayMissionPresenter::OpenResultPopup(PlayMissionPresenter::ConvertContentsType(subMode));
}
