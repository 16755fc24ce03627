/*
 * Turns single play into an endless practice. The base class drives the states, and the overrides
 * here replace its step or add to it: the match info is passed over, the counts are cleared when a
 * turn ends, and the runners are placed anew before each pitch. The first pitch of a player from
 * the login waits behind a message box, and the tutorial manager's isEnter makes sure that he sees
 * it once.
 */
#include "engine/actors/Actor.h"
#include "engine/field/Utility.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "foundation/app/DataCenter.h"
#include "match/flow/GameModule.h"
#include "match/flow/modules/MatchParts.h"
#include "match/flow/modules/SinglePlayModule.h"
#include "match/rules/atbat/BatAim.h"
#include "match/tutorial/MatchTutorialManager.h"
#include "texts/Practice.h"
#include "ui/boxes/MessageBoxUI.h"

namespace Match {
namespace {
// The practice: one pitch after another in a half inning that never ends.
class SingleTutorialModule : public SinglePlayModule {
public:
    void Initialize(GameManager& gm) override {
        SinglePlayModule::Initialize(gm);
        gameSound().isMuteCommentary = gameSound().isMuteCheer = true;
    }

    PlayModuleType GetModuleType() const override { return PlayModuleType::SingleTutorial; }

protected:
    // Replaces the base's step, so the recorder and the first pitch have to be started here.
    void OnEnterAirView() override {
        GameRecorder::OnGameStart();
        PrepareFirstPitch();
        Direct(IngameDirectionType::AirView);
    }

    // Nothing is shown in this state; it leads straight on to the batter.
    void OnEnterMatchInfo() override { MoveOn(GameStateType::BatterAdmission); }

    void OnEnterReady2Hit() override {
        SinglePlayModule::OnEnterReady2Hit();
        PlaceRunners();
        Welcome();
    }

    void OnEnterTurnEnd() override {
        // The counts are cleared before the base handles the end of the turn, so it finds no third
        // out there and the half inning goes on.
        gameInfo().SetStrikeCount(0);
        gameInfo().SetBallCount(0);
        gameInfo().SetOutCount(0);
        SinglePlayModule::OnEnterTurnEnd();
    }

private:
    // Without a third out the order comes round to men who are still on base: so the runners are always those who
    // batted last.
    void PlaceRunners() {
        std::vector<E_PLAYER_POSITION> taken;
        for (E_PLAYER_POSITION role : runnerRoles) {
            // Only which bases are taken is remembered; the men on them are chosen again below.
            if (Engine::Instance::GetRunner(role)) taken.push_back(role);
            Engine::Instance::DestroyRunner(role);
        }
        // Adding a full round keeps the slot from going below zero. With nine batters and order 0
        // at bat it starts at 9, so the first runner is 8 and the next 7; with order 4 at bat they
        // are 3 and 2.
        int slot = attackTeam().curBattingOrder + battingOrderCount;
        for (E_PLAYER_POSITION role : taken) PlaceRunner(role, --slot % battingOrderCount);
    }

    void PlaceRunner(E_PLAYER_POSITION role, int slot) {
        // The old runner of this role has been destroyed, so the lookups below must come after
        // this.
        playerMgr().SetRunner(role, slot);
        Engine::RunnerAI* runner = Engine::Instance::GetRunner(role);
        Engine::Actor* actor = Engine::Instance::GetActor(role);
        if (!runner || !actor) return;
        actor->Reset();
        Engine::Utility::ResetPosition(actor);
        Engine::AIFunc::SetAILeadPosition(Engine::StartBaseOf(role));
        Engine::Instance::OFFENSE_MANAGER().SetRunnerState(runner, Engine::RunnerState::Lead, 0, true);
    }

    // Who comes from the login has never seen the controls.
    void Welcome() {
        MatchTutorialManager& tutorial = *DataCenter::Inst::matchTutorialMgr;
        // Who comes from the lobby gets no message, and the first pitch is no longer awaited.
        if (gameMgr->gameSubMode() == GameSubMode::Tutorial_Main) tutorial.isEnter = false;
        // This state comes back before each pitch; once the box was answered isEnter is false and
        // the match isn't stopped again.
        if (!tutorial.isEnter || gameMgr->gameSubMode() != GameSubMode::Tutorial_Login) return;
        gameInterface().OnPause(true);
        // Captures nothing and looks everything up when it is answered, since the match may have
        // ended by then.
        auto begin = [](MsgID) {
            DataCenter::Inst::matchTutorialMgr->isEnter = false;
            if (Instance::isValid()) Instance::gameInterface().OnPause(false);
        };
        MessageBoxUI::Open(
            {.msgType = MsgType::Ok,
             .msg = AppString::GetString(BatAim::isNewScheme() ? Texts::dragBoxToWhereYouExpect : Texts::howToPractise),
             .onMessage = begin,
             .title = AppString::GetString(Texts::practiceNo970141)});
    }
};
}  // namespace

PLAY_MODULE(SingleTutorial)
}  // namespace Match
