#include "club/ladder/lobby/MyClubVersusLobbySceneUI.h"

#include "club/ladder/lobby/MyClubVersusModeInfoUI.h"
#include "facts/club/MyClubManager.h"
#include "facts/missions/MissionManager.h"
#include "foundation/app/DataCenter.h"
#include "match/missions/PlayMissionPresenter.h"
#include "presentation/sound/AppSound.h"
#include "protocol/club/LadderRecords.h"
#include "runtime/object/Reflect.h"
#include "texts/Ladders.h"
#include "ui/UIUtil.h"
#include "ui/tags/BusinessEventTagUI.h"

COMPONENT(MyClubVersusLobbySceneUI)

void MyClubVersusLobbySceneUI::Init() {
    inning->onRefresh = Bind(this, [this](bool isReady) { UIUtil::SetButtonEnabled(button_Ready, isReady); });
    status->onSeasonOver = Bind(this, [this] { onSeasonOver(); });
    Follow(this, &MyClubVersusLobbySceneUI::ShowOverview, MyClubManager::changed);
}

void MyClubVersusLobbySceneUI::Apply(const MyClub::LadderInfo& ladder) {
    auto& club = *DataCenter::Inst::myClubMgr;
    shown = &ladder;
    const bool isPlacement = club.placementMatchRec.IsPlacement(ladder.type);
    status->Apply(ladder, club.ladders.seasonNo, club.placementMatchRec);
    record->Apply(ladder.record, isPlacement);
    inning->Apply(ladder.type, isPlacement);
    rank->Apply(ladder.isAction() ? club.briefLadderInfo.lstActionRankInfo : club.briefLadderInfo.lstHighlightRankInfo,
                club.ladderNearRecord, isPlacement);
    UIUtil::SetButtonName(button_Ready, ladder.isContinue ? Texts::goOnWithMatch : Texts::playBall);

    ui_EventTag->ClearType();
    ui_EventTag->AddType(ladder.isAction() ? BusinessEvent::Type::HotTime_VersusAction_Gold
                                           : BusinessEvent::Type::HotTime_VersusHighlight_Gold);
    ui_EventTag->Refresh();
    UIUtil::SetActive(button_PlayMission,
                      ladder.isAction() && !MissionManager::Inst().playMissionMgr.lockPlayMission());
}

// Shows the overview, and hides it again.
void MyClubVersusLobbySceneUI::OnClickBadge() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (Shuts()) return;
    if (!overview) {
        overview = MakeUI<MyClubVersusModeInfoUI>(go_OverviewPanel, UIResc("MyClubVersus", "MyClubVersusModeInfoUI"));
        overview->object().SetFirst();
        overview->onClickRecord = Bind(this, [this](int) { Shuts(), OnClickRecordPopup(); });
        overview->onClickRank = Bind(this, [this](MyClub::LadderType) { Shuts(), OnClickRankPopup(); });
    }
    go_Overview->SetActive(true);
    ShowOverview();
    AskForLeaders();
}

void MyClubVersusLobbySceneUI::AskForLeaders() {
    using namespace Net;
    constexpr int winsOrHomeRuns = 0, firstPage = 1;
    const TOP_RANK_ASKED asked{uint8_t(shown->type), winsOrHomeRuns, firstPage};
    Ask<A_VERSUS_PLAYER_PITCHER_TOP_RANK>(this, R_VERSUS_PLAYER_PITCHER_TOP_RANK{asked}, [this](auto& told) {
        overview->pitcherWins = told;
        ShowOverview();
    });
    Ask<A_VERSUS_PLAYER_BATTER_TOP_RANK>(this, R_VERSUS_PLAYER_BATTER_TOP_RANK{asked}, [this](auto& told) {
        overview->homeruns = told;
        ShowOverview();
    });
}

void MyClubVersusLobbySceneUI::ShowOverview() {
    if (!go_Overview->Active()) return;
    overview->Apply(*shown, DataCenter::Inst::myClubMgr->placementMatchRec.IsPlacement(shown->type));
    overview->HideStart();
}

bool MyClubVersusLobbySceneUI::Shuts() {
    const bool isOpen = go_Overview->Active();
    go_Overview->SetActive(false);
    return isOpen;
}

void MyClubVersusLobbySceneUI::OnClickRecordPopup() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onClickRecord();
}

void MyClubVersusLobbySceneUI::OnClickRankPopup() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onClickRank();
}

void MyClubVersusLobbySceneUI::OnClickGradePopup() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onClickGrade();
}

void MyClubVersusLobbySceneUI::OnClickPlayMission() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    PlayMissionPresenter::OpenLobbyPopup(Mission::Play::ContentsType::MyClubVersusAction, false);
}
