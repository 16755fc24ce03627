#include "match/results/earned/MatchResultExpPageUI.h"

#include "account/LevelUtility.h"
#include "account/UserInfo.h"
#include "account/UserLevelTBL.h"
#include "cards/utility/TextUtility.h"
#include "facts/locks/ContentsLevelingTBL.h"
#include "match/missions/PlayMissionPresenter.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Signal.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/Account.h"
#include "texts/MatchResults.h"
#include "texts/TranslatedString.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(MatchResultExpPageUI)

using namespace Manage::Utility;

// The service's own count of the goals comes after the result.
void MatchResultExpPageUI::OnCreated() { Follow(this, &MatchResultExpPageUI::ApplyMission, PlayMissionItem::changed); }

void MatchResultExpPageUI::Apply(const Match::DataManager& match) {
    if (!match.gameReward.isValid) return;
    subMode = match.gameSubMode;
    playType = match.playType;
    ApplyMyExp();
    ApplyAddExp(match.gameReward);
    ApplyMission();
}

void MatchResultExpPageUI::ApplyMyExp() {
    auto& account = UserInfo::Inst().account;
    UIUtil::SetText(label_Level, "{0}", account.accountLevel());

    Row<UserLevelData> level;
    int64_t exp = GetCurrLevelExp(account.accountExp, level);
    float rate = level ? GetCurrLevelExpRate(account.accountExp) : 0;
    UIUtil::SetSlider(sprite_ExpBar, rate);
    if (!level)
        UIUtil::SetText(label_ExpValue, Texts::levelCannotBeShown);
    else if (level->level == UserLevelTBL::maxLevel())
        UIUtil::SetText(label_ExpValue, Texts::highestLevel);
    else
        UIUtil::SetText(label_ExpValue, Texts::gainedAndPercent,
                        GetStringFormat(Texts::experienceOfLevel, exp, level->exp), rate * 100);
}

void MatchResultExpPageUI::ApplyAddExp(const Match::GameReward& reward) {
    using enum Match::GameReward::Type;
    int64_t gained = reward.GetReward(EXP_Add);
    bool isMaxLevel = GetCurrLevel(reward.GetReward(EXP_Prev)) == UserLevelTBL::maxLevel();
    bool hasGained = gained > 0 && !isMaxLevel;
    UIUtil::SetActive(go_AddExpValueGroup, hasGained);
    UIUtil::SetActive(go_AddExpEmptyGroup, !hasGained);
    UIUtil::SetText(label_NoExp, isMaxLevel ? Texts::highestLevelReached : Texts::noExperience);
    UIUtil::SetText(label_AddExp, isMaxLevel ? Texts::highestLevel : Texts::experienceGained, gained);
}

void MatchResultExpPageUI::ApplyMission() {
    auto items = PlayMissionPresenter::GetMissionItems(PlayMissionPresenter::ConvertContentsType(subMode));
    bool isSimulatedLadder = subMode == Match::GameSubMode::MyClub_Ladder && playType == Match::PlayType::Simulation;
    bool isShown = !items.empty() && !isSimulatedLadder;
    auto isPassed = [](auto& item) { return item.state() != MissionItem::State::Unlock; };

    UIUtil::SetActive(go_MissionValueGroup, isShown);
    UIUtil::SetActive(go_MissionEmptyGroup, !isShown);
    UIUtil::SetText(label_TotalMission, Texts::ofAllGoalsReached, int(items.size()));
    UIUtil::SetText(label_PassMission, Texts::goalsReached, int(std::ranges::count_if(items, isPassed)));
    UIUtil::SetActive(button_Detail_LB, isShown);
    if (!isShown) ShowNextLevel();
}

void MatchResultExpPageUI::ShowNextLevel() {
    auto next = UserLevelTBL::GetDataByLevel(UserInfo::Inst().account.accountLevel() + 1);
    UIUtil::SetActive(go_NextLevel, bool(next));
    if (!next) return;
    UIUtil::SetText(label_NextLevel, Texts::levelBrings, next->level);
    unit_Gift->Apply(next->giftItemID, next->giftItemValue, UnitItemUI::NameType::NAMExCOUNT);

    std::string opens;
    for (auto& part : ContentsLevelingTBL::GetDatas())
        if (part.unlockLevel == next->level)
            opens += (opens.empty() ? "" : " · ") + GetString(part.unlockTitleStringID);
    UIUtil::SetActive(label_Opens, !opens.empty());
    UIUtil::SetText(label_Opens, Texts::levelOpens, opens);
}

void MatchResultExpPageUI::OnClickDetailExp() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onOpenAccountExpBox();
}

void MatchResultExpPageUI::OnClickDetailMission() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    PlayMissionPresenter::OpenResultPopup(PlayMissionPresenter::ConvertContentsType(subMode));
}
