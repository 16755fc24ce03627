#include "club/season/finale/MyClubSeasonEndResultBoxUI.h"

#include "facts/season/SeasonPrizes.h"
#include "facts/season/SeasonRewardRules.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonFinale.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubSeasonEndResultBoxUI)
POPUP(MyClubSeasonEndResultBoxUI, 109, Popup::Page, 920, UIResc(10022))

using namespace MyClub::Season;
using MyClub::Utility::scheduleMgr;

void MyClubSeasonEndResultBoxUI::Open(SetInfo setInfo) {
    auto box = MainUI::Open<MyClubSeasonEndResultBoxUI>(UI::MyClubSeasonEndResultBoxUI);
    if (!box) return;
    box->mSetInfo = std::move(setInfo);
    if (auto level = SeasonSettingDifficultTBL::GetData(scheduleMgr().level())) box->Apply(*level);
}

void MyClubSeasonEndResultBoxUI::Apply(const SeasonSettingDifficult& level) {
    UIUtil::SetText(text_LevelName, level.levelName);
    UIUtil::SetText(text_RoundName, level.gameCountString);
    UIUtil::SetImage(image_LevelIcon, UIUtil::GetAtlas("SeasonLevelIcon"), level.iconRescName);
    ShowPennantResult(level);
    ShowPostResult();
    ShowTotalReward();
}

void MyClubSeasonEndResultBoxUI::ShowPennantResult(const SeasonSettingDifficult& level) {
    auto own = scheduleMgr().userTeam();
    if (!level.gameCount || !own)
        return UIUtil::SetText(text_PennantResult, Texts::noneAtThisLevel + level.isGameReward);
    const TeamRankInfo& rank = *own->rankInfo;
    UIUtil::SetText(text_PennantResult, Texts::placeAndRecord, rank.ranking, rank.winCount, rank.drawCount,
                    rank.loseCount);
}

void MyClubSeasonEndResultBoxUI::ShowPostResult() {
    const int place = MyClub::Utility::PlaceOfSeriesRank(scheduleMgr().scheduleInfo.seriesRank);
    UIUtil::SetText(text_PostResult, place ? Texts::postSeason + place : Texts::notQualified);
    UIUtil::SetActive(go_Champion, place == 1);
}

void MyClubSeasonEndResultBoxUI::ShowTotalReward() {
    const ItemUnit total = Prizes::Total(), firstTitle = Prizes::ForFirstTitle();
    if (total.isValid() && firstTitle.isValid())
        UIUtil::SetText(text_TotalReward, Texts::rewardAndReward, Prizes::Name(total), Prizes::Name(firstTitle));
    else if (total.isValid() || firstTitle.isValid())
        UIUtil::SetText(text_TotalReward, Prizes::Name(total.isValid() ? total : firstTitle));
    else
        UIUtil::SetText(text_TotalReward, Texts::wonNothing);
}

void MyClubSeasonEndResultBoxUI::OnClickRestart() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    SetActive(false);
    mSetInfo.onRestartSeason();
}

void MyClubSeasonEndResultBoxUI::OnClickNoStart() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
    mSetInfo.onNoStartSeason();
}
