#include "modes/championship/scene/ChampionshipScene.h"

#include "account/UserInfo.h"
#include "cards/Roster.h"
#include "facts/championship/ChampionshipManager.h"
#include "modes/championship/team/ChampionshipLineupBoxUI.h"
#include "protocol/championship/Teams.h"
#include "runtime/object/Reflect.h"

COMPONENT(ChampionshipScene)
POPUP(ChampionshipScene, 162, Popup::Page, 1, UIResc(2016))

using namespace Net::GProtocol;

void ChampionshipScene::OnStarted() {
    Open(UI::ChampionshipScene);
    sceneUI->onChangeBotTab = Bind(this, &ChampionshipScene::LoadSubScene);
    LoadSubScene(SubScene(AppScene::subSceneType()));
}

std::shared_ptr<ChampionshipSubScene> ChampionshipScene::At(std::initializer_list<SubScene> types) {
    auto current = Current();
    return current && std::ranges::count(types, current->sceneType) ? current : nullptr;
}

void ChampionshipScene::GoTo(SubScene type, bool force) {
    if (auto scene = AppScene::scene<ChampionshipScene>()) scene->ChangeSubScene(type, force);
}

void ChampionshipScene::LoadSubScene(SubScene type) {
    auto& championship = ChampionshipManager::Inst();
    switch (type) {
        case SubScene::None:
        case SubScene::OfficialLobby:
            type = championship.joinInfo.isRoomEnter ? SubScene::OfficialRoom : SubScene::OfficialLobby;
            break;
        case SubScene::CustomLobby:
        case SubScene::CustomRoom:
            type = championship.isCustomJoin() ? SubScene::CustomRoom : SubScene::CustomLobby;
            break;
        default: break;
    }
    ChangeSubScene(type, true);
}

void ChampionshipScene::OnLineupPopup() { ChampionshipLineupBoxUI::OpenFor(UserInfo::Inst().accountID()); }

void ChampionshipScene::OnSwapPlayer(const Shared<Roster>& roster, int srcTID, RosterType srcRoster, int dstTID,
                                     RosterType dstRoster) {
    if (roster) OnSend_R_CHAMP_LINEUP_SWAP(roster->FindCard(srcTID, srcRoster), roster->FindCard(dstTID, dstRoster));
}

void ChampionshipScene::OnSwapPosition(const Shared<Roster>& roster, int srcTID, RosterType srcRoster, int dstTID,
                                       RosterType dstRoster) {
    if (roster)
        OnSend_R_CHAMP_LINEUP_POSITION_SWAP(roster->FindCard(srcTID, srcRoster), roster->FindCard(dstTID, dstRoster));
}

void ChampionshipScene::OnReloadRoster(int teamTID, const Shared<Roster>& teamRoster) {
    OnSend_R_CHAMP_LINEUP_UPDATE(teamTID, teamRoster);
}
