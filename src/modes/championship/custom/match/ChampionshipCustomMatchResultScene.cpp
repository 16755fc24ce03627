#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "facts/championship/ChampionshipManager.h"
#include "facts/championship/ChampionshipUtility.h"
#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "match/results/MatchResultSceneUI.h"
#include "match/results/boxes/MatchResultChampUI.h"
#include "modes/championship/scene/ChampionshipScene.h"
#include "net/Request.h"
#include "protocol/packets/MatchStepPackets.h"
#include "texts/ChampionshipRooms.h"
#include "ui/WaitingUI.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;

namespace {
// The pages after a match of a championship, custom or official. They wait for the service, which books it.
class ChampionshipCustomMatchResultScene : public ChampionshipSubScene {
public:
    using ChampionshipSubScene::ChampionshipSubScene;

    void Enter() override {
        const bool isOfficial = sceneType == Type::OfficialMatchResult;
        using enum ChampionshipSceneUI::UIType;
        ChampionshipSubScene::Enter();
        Net::Send(Net::N_MATCH_STATUS{+Net::MatchStatus::Exit});
        subSceneUI =
            sceneUI().ActiveSubSceneUI<MatchResultSceneUI>(isOfficial ? OfficialMatchResult : CustomMatchResult, false);
        subSceneUI->Init();
        subSceneUI->onPageEnd = Bind(this, [this, isOfficial] {
            scene.ChangeSubScene(isOfficial ? Type::OfficialRoom : Type::CustomRoom, true);
        });
        MainTopUI::Active(Texts::matchResult);
        MainTopUI::HideBackButton();
        MainTopUI::DisableUserInfo();
        Show();
    }

    void Show() override {
        const auto& match = champMgr().matchMgr;
        if (!match->gameReward.isValid || !match->gameResult.isValid()) return WaitingUI::Active(true);
        WaitingUI::Break();
        subSceneUI->SetActive(true);
        subSceneUI->Apply(match);
        const bool isTryout = sceneType == Type::OfficialMatchResult &&
                              champMgr().roomInfo->champState < Championship::ChampState::Tournament;
        const auto& played = champMgr().currMatch;  // none in the tryouts
        if (result().awayDeltaScore() == 0) {
            if (!isTryout) MatchResultChampUI::Open(*match);
        } else if (played) {
            const bool hasWon = result().loseUserID() != UserInfo::Inst().accountID();
            MessageBoxUI::Open(MsgType::Ok, WayOn(played->roundNo, hasWon));
        }
    }

    void Exit() override {
        WaitingUI::Break();
        champMgr().matchMgr->gameReward.Clear();
        ChampionshipSubScene::Exit();
    }

private:
    static std::string WayOn(int roundNo, bool hasWon) {
        const Championship::RoomInfo& room = *champMgr().roomInfo;
        if (roundNo >= room.totalRoundNo) return GetString(hasWon ? Texts::youHaveWonCup : Texts::lostTheFinal);
        const std::string next = NameOf(roundNo + 1);
        if (!hasWon) return GetStringFormat(Texts::outOfCup, next);
        const DateTime begins = room.remainTimer.expireTime();
        return GetStringFormat(BeginsEarly() ? Texts::wonRoundNextSoon : Texts::wonRoundNextAt, NameOf(roundNo), next,
                               begins.hour(), begins.minute());
    }

    static std::string NameOf(int roundNo) {
        using namespace Championship::Utility;
        const Championship::RoomInfo& room = *champMgr().roomInfo;
        return GetRoundMatchName(GetCurrRoundof(roundNo, room.totalRoundNo), room.isDivision());
    }

    // The next round doesn't wait for the clock.
    static bool BeginsEarly() {
        using enum ChampionshipDefineData;
        return ChampionshipDefineTBL::GetData(champMgr().isOfficialJoin() ? IntervalTimeSkipOfficial
                                                                          : ChampionshipIntervalTimeSkip) > 0;
    }

    static const Match::GameResult& result() { return champMgr().matchMgr->gameResult; }

    Ref<MatchResultSceneUI> subSceneUI;
};

SUB_SCENE(CustomMatchResult, ChampionshipCustomMatchResultScene)
SUB_SCENE(OfficialMatchResult, ChampionshipCustomMatchResultScene)
}  // namespace
