#include "modes/quickmatch/scene/QuickMatchComScene.h"

#include "account/UserEmblemListTBL.h"
#include "cards/Roster.h"
#include "cards/tables/TeamListTBL.h"
#include "facts/quickmatch/LastChoices.h"
#include "facts/quickmatch/QuickMatchCommonDefineTBL.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "foundation/diagnostics/Attribution.h"
#include "foundation/tables/StringTBL.h"
#include "modes/quickmatch/room/Invitations.h"
#include "modes/quickmatch/scene/QuickMatchSceneX.h"
#include "modes/quickmatch/setup/QuickMatchComSceneUI.h"
#include "modes/quickmatch/setup/QuickMatchSettingUI.h"
#include "protocol/quickmatch/QuickMatch.h"
#include "runtime/object/Bind.h"
#include "texts/UIString.h"
#include "ui/boxes/MessageBoxUI.h"

namespace {
DataCenter::QuickMatchManagerX& QuickMatchMgr() { return DataCenter::QuickMatchManagerX::Get(); }
QuickMatch::MatchInfo& Prepared() { return QuickMatchMgr().matchInfo; }

constexpr int mostDraws = 20;  // for an opponent; a league may have a single club

bool isSameClub(const QuickMatch::TeamSetInfo& one, const QuickMatch::TeamSetInfo& other) {
    auto club = TeamListTBL::GetData(one.teamTID), rival = TeamListTBL::GetData(other.teamTID);
    return club && rival && club->teamGroupTID == rival->teamGroupTID;
}
}  // namespace

SUB_SCENE(vsCom, QuickMatchComScene)

void QuickMatchComScene::Enter() {
    QuickMatchSetUpScene::Enter();
    subSceneUI = scene.sceneUI->ActiveSubSceneUI<QuickMatchComSceneUI>(QuickMatchSceneUIX::UIType::vsCom);
    Connect(*subSceneUI);
    subSceneUI->onClickStart = [this] {
        if (Start()) scene.ChangeSubScene(Type::MatchStart);
    };
    subSceneUI->onChangeField = [this](FieldType field) { Prepared().SetMyField(field), Redraw(); };
    const bool isRematch = Prepared().isRematch && Prepared().playMode == mode;
    if (!isRematch || !Prepared().isAblePlay()) SetUpNewMatch();
    Redraw();
}

void QuickMatchComScene::Exit() {
    QuickMatchSetUpScene::Exit();
    subSceneUI = {};
}

// As his last match was; his first one has two teams by chance, his at home, and the next one another rival.
void QuickMatchComScene::SetUpNewMatch() {
    const int computersName = QuickMatchCommonDefineTBL::GetData(QuickMatchCommonDefineData::AI_NICKNAME_DEFAULT_ID);
    const QuickMatch::TeamSetInfo lastRival = Prepared().opTeam;
    const auto mine = PlayerWithLastTeam();
    const QuickMatch::TeamSetInfo computer{0, StringTBL::GetString(computersName), UserEmblemListTBL::GetAITID()};
    auto opponent = WithAnyTeam(computer);
    for (int draws = 1; draws < mostDraws && (isSameClub(mine, opponent) || isSameClub(lastRival, opponent)); ++draws)
        opponent = WithAnyTeam(computer);
    QuickMatch::LastChoices::ApplyOpponent(opponent);
    Prepared().Clear();
    QuickMatchMgr().DefaultMatchOptions(mode, mine, opponent);
    QuickMatch::LastChoices::ApplyLengthAndSide(Prepared());
    QuickMatchMgr().CalcStarterStamina_vsCom();
}

void QuickMatchComScene::Redraw() {
    Prepared().PlayAtHome();
    if (subSceneUI) subSceneUI->Refresh(Prepared());
}

void QuickMatchComScene::OnClickGameSetting() {
    QuickMatchSettingUI::Open(Bind(&scene, [this] {
        QuickMatchMgr().CalcStarterStamina_vsCom();
        Redraw();
    }));
}

bool QuickMatchComScene::Start() {
    const bool isReady =
        Prepared().isAblePlay() && Prepared().myTeam.roster->IsAvailableLineup() &&
        QuickMatch::Utility::OnGameStart(Match::GameSubMode::Quick_AI, Match::PlayModuleType::SinglePlay);
    if (!isReady) {
        MessageBoxUI::Open(MsgType::Ok, Texts::lineupIsNotReady);
        return false;
    }
    QuickMatch::LastChoices::Keep(Prepared());
    GameGlobal::AttributionEvent("play_game_quick_match_com");
    Prepared().matchDataMgr->reportEnd = Net::GProtocol::ReportQuickMatch;
    Net::GProtocol::OnSend_N_QUICKMATCH_AI_MATCH_START();
    QuickMatch::DeclineInvitation();
    return true;
}
