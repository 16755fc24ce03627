#include "modes/quickmatch/scene/QuickMatchMatchStartScene.h"

#include "facts/quickmatch/QuickMatchManagerX.h"
#include "match/results/MatchStartUI.h"
#include "match/scene/LeavingMatch.h"
#include "match/screens/GameLoadingPageUI.h"
#include "modes/quickmatch/scene/QuickMatchSceneX.h"
#include "runtime/object/Reflect.h"
#include "texts/QuickMatch.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/topbar/MainTopUI.h"

COMPONENT(QuickMatchMatchStartSceneUI)

SUB_SCENE(MatchStart, QuickMatchMatchStartScene)

void QuickMatchMatchStartScene::Enter() {
    auto screen = scene.sceneUI->ActiveSubSceneUI<QuickMatchMatchStartSceneUI>(QuickMatchSceneUIX::UIType::MatchStart);
    screen->Apply([] {
        GameLoadingPageUI::Open();
        AppScene::Load(SceneType::GamePlayScene);
    });
    MainTopUI::Hide();
}

bool QuickMatchMatchStartScene::Back() {
    MessageBoxUI::Open(MsgType::Ok, Texts::matchBeginsNoWayBack);
    return true;
}

bool QuickMatchMatchStartScene::MayClose() {
    return LeavingMatch::MayClose(*DataCenter::QuickMatchManagerX::Get().matchInfo.matchDataMgr);
}

void QuickMatchMatchStartSceneUI::Init() { matchStartUI = MatchStartUI::Load(&object()); }

void QuickMatchMatchStartSceneUI::Apply(Action<> onMatchStart) {
    const Match::DataManager& match = *DataCenter::QuickMatchManagerX::Get().matchInfo.matchDataMgr;
    const Match::TeamInfo &away = *match.teamMgr.awayTeam(), &home = *match.teamMgr.homeTeam();
    auto& card = matchStartUI->GetSetInfo();
    card.matchType = MatchStartUI::MatchType::QuickMatch;
    card.awayEmblem = Manage::Emblem::Utility::GetUserEmblem(away.userEmblemTID);
    card.homeEmblem = Manage::Emblem::Utility::GetUserEmblem(home.userEmblemTID);
    card.awayMiddleData = ToText(away.GetLineupTotalOverall());
    card.homeMiddleData = ToText(home.GetLineupTotalOverall());
    card.onMatchStart = std::move(onMatchStart);
    matchStartUI->Apply(match, card);
}
