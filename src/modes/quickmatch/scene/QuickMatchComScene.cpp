#include "modes/quickmatch/scene/QuickMatchComScene.h"

#include "cards/Roster.h"
#include "cards/lineup/LineupChangeUI.h"
#include "club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "foundation/tables/StringTBL.h"
#include "lobby/account/UserEmblemListTBL.h"
#include "lobby/account/UserInfo.h"
#include "lobby/contentslock/ContentsLock.h"
#include "lobby/shop/ShopEntry.h"
#include "lobby/topbar/MainTopUI.h"
#include "modes/quickmatch/QuickMatchCommonDefineTBL.h"
#include "modes/quickmatch/QuickMatchLineup.h"
#include "modes/quickmatch/QuickMatchManagerX.h"
#include "modes/quickmatch/QuickMatchUtility.h"
#include "modes/quickmatch/scene/QuickMatchSceneX.h"
#include "modes/quickmatch/setup/QuickMatchComSceneUI.h"
#include "modes/quickmatch/setup/QuickMatchLineupBoxUI.h"
#include "modes/quickmatch/setup/QuickMatchSettingUI.h"
#include "modes/quickmatch/setup/QuickMatchUniformUI.h"
#include "protocol/quickmatch/QuickMatch.h"
#include "runtime/object/Bind.h"
#include "ui/RefreshUI.h"
#include "ui/boxes/MessageBoxUI.h"

namespace {
constexpr int comSceneListener = 20010000;

DataCenter::QuickMatchManagerX& QuickMatchMgr() { return DataCenter::QuickMatchManagerX::Get(); }
QuickMatch::MatchInfo& Prepared() { return QuickMatchMgr().matchInfo; }

QuickMatch::TeamSetInfo WithAnyTeam(QuickMatch::TeamSetInfo side) {
    if (auto team = QuickMatchMgr().teamListInfo.GetRandomTeam()) QuickMatch::Utility::ChooseTeam(side, team->TID);
    return side;
}
}  // namespace

void QuickMatchComScene::Enter() {
    constexpr int sceneNo = 20010000;
    Shop::Utility::CheckTimeLimit(sceneNo);
    constexpr int title = 910229;
    MainTopUI::Active(title);
    subSceneUI = scene.sceneUI->ActiveSubSceneUI<QuickMatchComSceneUI>(QuickMatchSceneUIX::UIType::vsCom);
    Connect(*subSceneUI);
    const bool isRematch = Prepared().isRematch && Prepared().playMode == QuickMatch::Mode::vsCom;
    if (!isRematch || !Prepared().isAblePlay()) SetUpNewMatch();
    Redraw();
    RefreshUI::Add([this] { RefreshUserInfo(); }, RefreshKey::UserInfo, comSceneListener);
    Net::GProtocol::OnSend_R_QUICKMATCH_RECORDS();
}

void QuickMatchComScene::Exit() {
    RefreshUI::Remove(RefreshKey::UserInfo, comSceneListener);
    subSceneUI = {};
}

void QuickMatchComScene::Connect(QuickMatchComSceneUI& screen) {
    screen.onSelectedTeam = [this](FieldType field, int quickTeamTID) { OnSelectedTeam(field, quickTeamTID); };
    screen.onClickLineup = [this](bool isMyTeam) { OnClickLineup(isMyTeam); };
    screen.onClickGameSetting = [this] { OnClickGameSetting(); };
    screen.onClickStart = [this] { OnClickStart(); };
    screen.onClickContents = [this](Type type) { OnClickContents(type); };
    screen.onClickUniform = [] {
        QuickMatchUniformUI::Open([](int uniformTID) { Prepared().myTeam.uniformTID = uniformTID; });
    };
    screen.onChangeField = [this](FieldType field) { Prepared().SetMyField(field), Redraw(); };
}

// Two teams by chance, his at home.
void QuickMatchComScene::SetUpNewMatch() {
    const UserInfo& user = UserInfo::Inst();
    const int computersName = QuickMatchCommonDefineTBL::GetData(QuickMatchCommonDefineData::AI_NICKNAME_DEFAULT_ID);
    const auto mine = WithAnyTeam({user.accountID(), user.accountName(), user.emblemTID()});
    const auto opponent = WithAnyTeam({0, StringTBL::GetString(computersName), UserEmblemListTBL::GetAITID()});
    Prepared().Clear();
    QuickMatchMgr().DefaultMatchOptions(QuickMatch::Mode::vsCom, mine, opponent);
    QuickMatchMgr().CalcStarterStamina_vsCom();
}

void QuickMatchComScene::Redraw() { subSceneUI->Refresh(Prepared()); }

void QuickMatchComScene::RefreshUserInfo() {
    Prepared().myTeam.accountName = UserInfo::Inst().accountName();
    Prepared().myTeam.emblemTID = UserInfo::Inst().emblemTID();
    Redraw();
}

void QuickMatchComScene::OnSelectedTeam(FieldType field, int quickTeamTID) {
    constexpr int noClub = 991162;
    auto team = QuickMatchTeamTBL::GetData(quickTeamTID);
    if (!team) return;
    if (team->isMyClub && !DataCenter::Inst::myClubMgr->isCreate())
        return void(MessageBoxUI::Open(MsgType::Ok, noClub));
    QuickMatch::TeamSetInfo side = Prepared().GetTeam(field);
    QuickMatch::Utility::ChooseTeam(side, quickTeamTID);
    Prepared().ApplyTeam(field, side);
    QuickMatchMgr().CalcStarterStamina_vsCom();
    Redraw();
}

void QuickMatchComScene::OnClickLineup(bool isMyTeam) {
    QuickMatch::Team& side = isMyTeam ? Prepared().myTeam : Prepared().opTeam;
    auto swapPlayers = [this, &side](auto&&, int srcUID, RosterType srcRoster, int dstUID, RosterType dstRoster) {
        OnSwapped(side, QuickMatch::SwapPlayer(side, srcUID, srcRoster, dstUID, dstRoster));
    };
    auto swapPositions = [this, &side](auto&&, int srcUID, RosterType, int dstUID, RosterType) {
        OnSwapped(side, QuickMatch::SwapPosition(side, srcUID, dstUID));
    };
    QuickMatchLineupBoxUI::Open(side, Bind(&scene, swapPlayers), Bind(&scene, swapPositions));
}

void QuickMatchComScene::OnSwapped(const QuickMatch::Team& side, bool isChanged) {
    constexpr int cannotSwap = 990126;
    LineupChangeUI::Close(isChanged);
    if (!isChanged) return void(MessageBoxUI::Open(MsgType::Ok, cannotSwap));
    QuickMatchLineupBoxUI::Refresh(side);
    if (subSceneUI) Redraw();
}

void QuickMatchComScene::OnClickGameSetting() {
    QuickMatchSettingUI::Open(Bind(&scene, [this] {
        QuickMatchMgr().CalcStarterStamina_vsCom();
        if (subSceneUI) Redraw();
    }));
}

// A tab that is closed says why, and what he has set up stays.
void QuickMatchComScene::OnClickContents(Type type) {
    constexpr int quickMatch = 20000000, perTab = 10000;
    if (const int tab = quickMatch + perTab * +type; ContentsLock::IsLock(tab)) return ContentsLock::Enter(tab);
    Prepared().Clear();
    scene.ChangeSubScene(type, true);
}

void QuickMatchComScene::OnClickStart() {
    constexpr int lineupNotReady = 990136;
    const bool isReady =
        Prepared().isAblePlay() && Prepared().myTeam.roster->IsAvailableLineup() &&
        QuickMatch::Utility::OnGameStart(Match::GameSubMode::Quick_AI, Match::PlayModuleType::SinglePlay);
    if (!isReady) return void(MessageBoxUI::Open(MsgType::Ok, lineupNotReady));
    Net::GProtocol::OnSend_N_QUICKMATCH_AI_MATCH_START();
    QuickMatch::Utility::OnCancelFriend();
    scene.ChangeSubScene(Type::MatchStart);
}
