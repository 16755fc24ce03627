#include "match/screens/opening/GameBatterAdmissionUI.h"

#include "cards/records/RealRecord.h"
#include "cardviews/card/CardPlace.h"
#include "facts/match/DataManager.h"
#include "facts/season/SeasonManager.h"
#include "foundation/app/DataCenter.h"
#include "foundation/tables/StringTBL.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/records/PlayerRecorder.h"
#include "match/rules/GameAct.h"
#include "runtime/base/Format.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/MatchOpening.h"
#include "texts/String.h"
#include "ui/UIUtil.h"
#include "ui/widgets/PlayResultTexts.h"
#include "ui/widgets/cards/UnitPlayerUI.h"
#include "ui/widgets/cards/UnitRecordUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(GameBatterAdmissionUI)

namespace {
std::string ResultText(const Match::GameSituationInfo& play) {
    using enum Match::GameSituationType;
    if (play.situation == HR) return Unit::Utility::GetResultFromSituationType(HR, play.extraValue);
    const std::string result = Unit::Utility::GetResultFromSituationType(play.situation);
    if (play.situation > HIT_3B || play.extraValue <= 0) return result;
    return Format("{0} ({1} {2})", result, play.extraValue, StringTBL::GetString(Texts::statRBI));
}

// A derby keeps no books, so his season speaks for him.
Shared<BatterRecord> SeasonOfSlugger(const PlayerBase& card) {
    const auto& season = DataCenter::Inst::myClubSeasonMgr;
    const auto team = season ? season->scheduleMgr.teamMgr.FindTeamOfPlayer(card.cardUID) : nullptr;
    return team ? team->seasonRecords().FindBatterRecord(card.cardUID, 0) : nullptr;
}
}  // namespace

bool GameBatterAdmissionUI::IsShownIn(State state) const {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    if (match.isSimulationGame()) return false;
    if (state == State::ChangePlayer) return match.gameAct->change.offenseTeamChangeRole == Match::ePP_BATTER;
    return state == State::BatterAdmission && !match.isTutorialGame();
}

void GameBatterAdmissionUI::Apply(State state) {
    const Match::Team& team = Match::Instance::attackTeam();
    const Match::Player& batter = *team.curBatter();
    const BatterRecord& today = *batter.batterRec();
    const std::string results = GetTodaySituation(batter);
    const bool isFirstBat = today.GetRecord(BatterRecordType::Bat) < 1;
    uiCard->SetPlayer(batter.playerBase);
    unitTeam->Apply(team.teamInfo->teamTID);
    unitPlayer->Apply(batter.playerBase);
    UIUtil::SetActive(goPinchHitter, state == State::ChangePlayer);
    UIUtil::SetActive(seasonRecordGroup, isFirstBat);
    UIUtil::SetActive(currMatchRecordGroup, !isFirstBat);
    ApplySeasonRecord(batter);
    UIUtil::SetText(txtGRecord, "{0}/{1}", today.HIT(), today.AB());
    UIUtil::SetText(txtSituation, results);
}

void GameBatterAdmissionUI::ApplySeasonRecord(const Match::Player& batter) const {
    const Match::DataManager& match = *Match::Instance::dataMgr;
    UIUtil::SetText(txtSeason, "");
    if (match.hrDerby) return unitSRecord->Apply(SeasonOfSlugger(*batter.playerBase).get());
    if (match.gameMode == Match::GameMode::League) return unitSRecord->Apply(batter.sBatterRec().get());
    if (match.gameMode == Match::GameMode::MyClub && !match.gameContents.isMyClubPreMatch) {
        if (match.gameSubMode == Match::GameSubMode::MyClub_Ladder)
            UIUtil::SetText(txtSeason, Texts::seasonOfRecord, match.setInfo.seasonNo);
        return unitSRecord->Apply(batter.totalRec());
    }
    if (match.gameMode != Match::GameMode::Challenge)
        UIUtil::SetText(txtSeason, Texts::yearOfRecord, batter.playerBase->year());
    unitSRecord->Apply(batter.playerBase->realRecord().get());
}

std::string GameBatterAdmissionUI::GetTodaySituation(const Match::Player& batter) {
    constexpr size_t mostShown = 10;
    const auto plays = Match::Instance::gameMgr->gameSituation->GetListByCardTID(
        batter.cardTID(), Match::Instance::gameInfo().inningType());
    std::string text;
    for (const auto& play : std::span(plays).last(std::min(plays.size(), mostShown)))
        if (const std::string result = ResultText(play); !result.empty()) text += (text.empty() ? "" : " - ") + result;
    return text;
}
