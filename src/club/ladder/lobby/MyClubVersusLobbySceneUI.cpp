#include "club/ladder/lobby/MyClubVersusLobbySceneUI.h"

#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "match/missions/PlayMissionPresenter.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "texts/Ladders.h"
#include "ui/UIUtil.h"
#include "ui/tags/BusinessEventTagUI.h"

COMPONENT(MyClubVersusLobbySceneUI)

void MyClubVersusLobbySceneUI::Init() {
    inning->onRefresh = Bind(this, [this](bool isReady) { UIUtil::SetButtonEnabled(button_Ready, isReady); });
    status->onSeasonOver = Bind(this, [this] { onSeasonOver(); });
}

void MyClubVersusLobbySceneUI::Apply(const MyClub::LadderInfo& ladder) {
    auto& club = *DataCenter::Inst::myClubMgr;
    const bool isPlacement = club.placementMatchRec.IsPlacement(ladder.type);
    status->Apply(ladder, club.ladders.seasonNo, club.placementMatchRec);
    record->Apply(ladder.record, isPlacement);
    inning->Apply(ladder.type, isPlacement);
    rank->Apply(ladder.isAction() ? club.briefLadderInfo.lstActionRankInfo : club.briefLadderInfo.lstHighlightRankInfo,
                club.ladderNearRecord, isPlacement);
    UIUtil::SetButtonName(button_Ready, ladder.isContinue ? Texts::playOn : Texts::playBall);

    ui_EventTag->ClearType();
    ui_EventTag->AddType(ladder.isAction() ? BusinessEvent::Type::HotTime_VersusAction_Gold
                                           : BusinessEvent::Type::HotTime_VersusHighlight_Gold);
    ui_EventTag->Refresh();
    UIUtil::SetActive(button_PlayMission,
                      ladder.isAction() && !isPlacement && !PlayMissionPresenter::lockPlayMission());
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
