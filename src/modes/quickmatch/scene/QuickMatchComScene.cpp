#include "modes/quickmatch/scene/QuickMatchComScene.h"

#include "account/UserEmblemListTBL.h"
#include "cards/Roster.h"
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

// Two teams by chance, each by itself, and his at home.
void QuickMatchComScene::SetUpNewMatch() {
    const int computersName = QuickMatchCommonDefineTBL::GetData(QuickMatchCommonDefineData::AI_NICKNAME_DEFAULT_ID);
    const QuickMatch::TeamSetInfo computer{0, StringTBL::GetString(computersName), UserEmblemListTBL::GetAITID()};
    const auto mine = PlayerWithAnyTeam();
    Prepared().Clear();
    QuickMatchMgr().DefaultMatchOptions(mode, mine, WithAnyTeam(computer));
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
    GameGlobal::AttributionEvent("play_game_quick_match_com");
    Prepared().matchDataMgr->reportEnd = Net::GProtocol::ReportQuickMatch;
    Net::GProtocol::OnSend_N_QUICKMATCH_AI_MATCH_START();
    QuickMatch::DeclineInvitation();
    return true;
}
