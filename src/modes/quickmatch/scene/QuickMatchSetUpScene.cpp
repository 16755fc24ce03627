#include "modes/quickmatch/scene/QuickMatchSetUpScene.h"

#include "account/UserInfo.h"
#include "cardviews/lineup/LineupChangeUI.h"
#include "facts/club/MyClubManager.h"
#include "facts/locks/ContentsID.h"
#include "facts/locks/ContentsLock.h"
#include "facts/quickmatch/QuickMatchLineup.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "foundation/app/DataCenter.h"
#include "modes/quickmatch/scene/QuickMatchSceneX.h"
#include "modes/quickmatch/setup/QuickMatchLineupBoxUI.h"
#include "modes/quickmatch/setup/QuickMatchSetUpSceneUI.h"
#include "modes/quickmatch/setup/QuickMatchUniformUI.h"
#include "protocol/quickmatch/QuickMatch.h"
#include "runtime/object/Bind.h"
#include "texts/MatchOpening.h"
#include "texts/QuickMatch.h"
#include "texts/TeamManage.h"
#include "ui/app/AppMove.h"
#include "ui/app/ShopEntry.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

namespace {
QuickMatch::MatchInfo& SetUp() { return DataCenter::QuickMatchManagerX::Get().matchInfo; }

int NumberOf(QuickMatchSubSceneX::Type scene) {
    constexpr int perScene = 10000;
    return ContentsID::quickMatch + perScene * +scene;
}
}  // namespace

int QuickMatchSetUpScene::sceneNo() const { return NumberOf(SetUpOf(mode)); }

void QuickMatchSetUpScene::OnMade() { Follow(this, &QuickMatchSetUpScene::RefreshUserInfo, UserInfo::changed); }

void QuickMatchSetUpScene::Enter() {
    constexpr int againstComputer = Texts::againstTheComputerIntro;  // the titles of the other modes follow
    Shop::Utility::CheckTimeLimit(sceneNo());
    MainTopUI::Active(againstComputer + +mode);
    Net::GProtocol::OnSend_R_QUICKMATCH_RECORDS();
}

QuickMatch::TeamSetInfo QuickMatchSetUpScene::WithAnyTeam(QuickMatch::TeamSetInfo side) {
    if (auto team = DataCenter::QuickMatchManagerX::Get().teamListInfo.GetRandomTeam())
        QuickMatch::Utility::ChooseTeam(side, team->TID);
    return side;
}

QuickMatch::TeamSetInfo QuickMatchSetUpScene::PlayerWithAnyTeam() {
    const UserInfo& user = UserInfo::Inst();
    return WithAnyTeam({user.accountID(), user.accountName(), user.emblemTID()});
}

void QuickMatchSetUpScene::Connect(QuickMatchSetUpSceneUI& screen) {
    screen.onSelectedTeam = [this](FieldType field, int quickTeamTID) { OnSelectedTeam(field, quickTeamTID); };
    screen.onClickLineup = [this](bool isMyTeam) { OnClickLineup(isMyTeam); };
    screen.onClickGameSetting = [this] { OnClickGameSetting(); };
    screen.onClickContents = [this](Type type) { OnClickContents(type); };
    screen.onClickUniform = [this] { OnClickUniform(); };
}

void QuickMatchSetUpScene::RefreshUserInfo() {
    SetUp().myTeam.accountName = UserInfo::Inst().accountName();
    SetUp().myTeam.emblemTID = UserInfo::Inst().emblemTID();
    Redraw();
}

void QuickMatchSetUpScene::OnSelectedTeam(FieldType field, int quickTeamTID) {
    auto team = QuickMatchTeamTBL::GetData(quickTeamTID);
    if (!team) return;
    if (team->isMyClub && !DataCenter::Inst::myClubMgr->isCreate())
        return void(MessageBoxUI::Open(MsgType::Ok, Texts::noClubOfYourOwn));
    QuickMatch::TeamSetInfo side = SetUp().GetTeam(field);
    QuickMatch::Utility::ChooseTeam(side, quickTeamTID);
    SetUp().ApplyTeam(field, side);
    DataCenter::QuickMatchManagerX::Get().CalcStarterStamina_vsCom();
    OnChanged(SetUp().GetTeam(field));
}

void QuickMatchSetUpScene::OnClickLineup(bool isMyTeam) {
    QuickMatch::Team& side = isMyTeam ? SetUp().myTeam : SetUp().opTeam;
    auto swapPlayers = [this, &side](auto&&, int srcUID, RosterType srcRoster, int dstUID, RosterType dstRoster) {
        if (MayChange(side)) OnSwapped(side, QuickMatch::SwapPlayer(side, srcUID, srcRoster, dstUID, dstRoster));
    };
    auto swapPositions = [this, &side](auto&&, int srcUID, RosterType, int dstUID, RosterType) {
        if (MayChange(side)) OnSwapped(side, QuickMatch::SwapPosition(side, srcUID, dstUID));
    };
    QuickMatchLineupBoxUI::Open(side, Bind(&scene, swapPlayers), Bind(&scene, swapPositions));
}

void QuickMatchSetUpScene::OnSwapped(const QuickMatch::Team& side, bool isChanged) {
    LineupChangeUI::Close(isChanged);
    if (!isChanged) return void(MessageBoxUI::Open(MsgType::Ok, Texts::pickPlayerOfLineup));
    QuickMatchLineupBoxUI::Refresh(side);
    OnChanged(side);
}

void QuickMatchSetUpScene::OnClickUniform() {
    if (MayChange(SetUp().myTeam))
        QuickMatchUniformUI::Open(Bind(&scene, [this](int uniformTID) { OnDressed(uniformTID); }));
}

void QuickMatchSetUpScene::OnDressed(int uniformTID) { SetUp().myTeam.uniformTID = uniformTID; }

// A tab that is closed says why, and what he has set up stays.
void QuickMatchSetUpScene::OnClickContents(Type type) {
    if (const int tab = NumberOf(type); ContentsLock::IsLock(tab)) return AppMove::Enter(tab);
    if (MayLeave()) scene.ChangeSubScene(type);
}
