/*
 * Turns a game event into something for an umpire to do and keeps it in that umpire's slot.
 * ReactionTo picks a behaviour and a delay, AddFormationBehaviour stores it or turns it down, and
 * PlayAct_Judgement passes CurTime to the umpires whose slots are filled. Start times are measured
 * on that same clock, which these functions set to zero but don't advance. A new behaviour
 * replaces the old one outright; there is no queue.
 */
#include "engine/umpires/JudgementFormationManager.h"

#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DDefine.h"
#include "engine/field/Utility.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/umpires/Judge.h"
#include "engine/umpires/JudgeManager.h"

namespace Tavo::Mechanism {
namespace {
struct JudgeReaction {
    JUDGEMENT_FORMATION_BEHAVIOUR_TYPE behaviour;
    // Left at zero, the behaviour starts at the current time of the clock.
    float delay = 0;
};

JudgeReaction ReactionTo(JUDGEMENT_FORMATION_EVENT event) {
    using Event = JUDGEMENT_FORMATION_EVENT;
    using enum JUDGEMENT_FORMATION_BEHAVIOUR_TYPE;
    constexpr float beat = DDefine::Judgement_Action_Start_Time;
    constexpr int lastPlainStrike = 2;  // the third has a signal of its own
    switch (event) {
        case Event::Ready_Stand: return {Ready_Stand, beat};
        case Event::Ready: return {Ready};
        case Event::Additional_Ready: return {Additional_Ready};
        case Event::Ready_End: return {Ready_End};
        case Event::Rewind: return {Rewind};
        case Event::StealTo2B: return {StealTo2B, beat};
        case Event::StealTo3B: return {StealTo3B, beat};
        case Event::StealToH: return {StealToHB, beat};
        case Event::WildPitch: return {WildPitch, beat};
        case Event::Hold1B: return {Hold1B, beat};
        case Event::Hold2B: return {Hold2B, beat};
        case Event::Hold3B: return {Hold3B, beat};
        case Event::Hit:
        case Event::HitInfield:
        // All three kinds of hit get the same answer, since it depends on who will field the ball.
        // NONE leaves the umpires with what they were doing.
        case Event::HitOutField: return {JudgementFormationFunction::GetBehaviourType_By_HitCatch()};
        case Event::Fair_1B: return {Fair_1B};
        case Event::Fair_3B: return {Fair_3B};
        case Event::Homerun: return {HomeRun};
        case Event::Foul: return {Foul};
        case Event::Inside_Foul_1B: return {Inside_Foul_1B};
        case Event::Inside_Foul_3B: return {Inside_Foul_3B};
        case Event::Outside_Foul_1B: return {Outside_Foul_1B};
        case Event::Outside_Foul_3B: return {Outside_Foul_3B};
        case Event::Fly_Out: return {Fly_Out};
        // The count is read as it stands when the event arrives: 1 or 2 gives Strike, while 3
        // gives NONE, so the umpire keeps his behaviour until SO brings StrikeOut.
        case Event::Strike: return {Instance::INFO_CONTAINER().strikeCount <= lastPlainStrike ? Strike : NONE};
        case Event::Ball: return {Ball};
        case Event::SO: return {StrikeOut};
        case Event::BaseOnBall: return {BaseOnBall};
        case Event::HitByPitch: return {HitByPitch};
        case Event::IBB: return {IBB};
        case Event::InningEnd: return {InningEnd};
        case Event::Out: return {Out};
        case Event::Safe: return {Safe};
        case Event::Rotate_To_1Base: return {Rotate_To_1Base};
        case Event::Rotate_To_2Base: return {Rotate_To_2Base};
        case Event::Rotate_To_3Base: return {Rotate_To_3Base};
        case Event::Rotate_To_HBase: return {Rotate_To_HBase};
        // Event None lands here too, so it can restart the clock without giving anybody something
        // to do.
        default: return {NONE};
    }
}
}  // namespace

void JudgementFormationManager::OnEvent(JUDGEMENT_FORMATION_EVENT event) {
    for (E_PLAYER_POSITION role : judgeRoles) OnEvent(event, role);
}

void JudgementFormationManager::OnEvent(JUDGEMENT_FORMATION_EVENT event, E_PLAYER_POSITION judgementPosition,
                                        bool isFlyOut) {
    // Recorded even if the umpire then turns the behaviour down.
    CurEvent = event;
    // The clock must be set before the call below, which adds the delay to it.
    if (event == JUDGEMENT_FORMATION_EVENT::None) CurTime = 0;
    auto [behaviour, delay] = ReactionTo(event);
    AddFormationBehaviour(judgementPosition, behaviour, delay, isFlyOut);
}

void JudgementFormationManager::AddFormationBehaviour(E_PLAYER_POSITION playerPosition,
                                                      JUDGEMENT_FORMATION_BEHAVIOUR_TYPE actionType, float delay,
                                                      bool isFly) {
    Judge* judge = judgeMgr.GetJudge(playerPosition);
    if (!judge || actionType == JUDGEMENT_FORMATION_BEHAVIOUR_TYPE::NONE) return;
    auto& current = JudgementBehaviour[JudgeSlot(playerPosition)];
    // Only turns to a base can be refused, and only if the umpire already has a behaviour.
    // Anything else replaces even a call that is still running.
    if (current && IsBaseTurn(actionType) && !Is_Additional_Rotate_Possible(playerPosition)) return;
    // The behaviour has const members and a reference, so it can't be assigned; emplace destroys
    // the old one and builds the new one in the slot. With the clock at 12 and a delay of 0.5, it
    // starts at 12.5.
    current.emplace(*judge, actionType, CurTime + delay, isFly);
}

const JudgementFormationBehaviour* JudgementFormationManager::GetBehaviour(E_PLAYER_POSITION playerPosition) const {
    // The position is checked before it serves as an index. The pointer returned leads into the
    // slot, so don't keep it past the next event or Reset.
    if (!Utility::IsJudge(playerPosition)) return nullptr;
    auto& current = JudgementBehaviour[JudgeSlot(playerPosition)];
    return current ? &*current : nullptr;
}

bool JudgementFormationManager::Is_Additional_Rotate_Possible(E_PLAYER_POSITION playerPosition) const {
    if (!Utility::IsJudge(playerPosition)) return true;
    const JudgementFormationBehaviour* current = GetBehaviour(playerPosition);
    // A call is protected until its move has ended and the margin has passed as well; at exactly
    // that moment he is free again. Behaviours without priority can be cut short at any time, as
    // far as this test goes.
    if (current && current->Priority() && CurTime < current->EndBehavTime + DDefine::Judgement_Additional_Rotate_Margin)
        return false;
    const OffenseManager& offense = Instance::OFFENSE_MANAGER();
    const RunnerAI* coming = offense.GetRunner(offense.GetRunnerAheadToBase(BaseOfJudge(playerPosition)));
    // One of three things is enough to free him: no runner was found, the runner is no longer
    // alive, or he has reached the base.
    return !coming || !coming->isAlive() || coming->isBaseReach();
}

void JudgementFormationManager::PlayAct_Judgement() {
    // A slot is filled only after GetJudge has found the umpire, and the result isn't tested again
    // here. An umpire must therefore stay available for as long as his slot is filled.
    for (E_PLAYER_POSITION role : judgeRoles)
        if (JudgementBehaviour[JudgeSlot(role)]) judgeMgr.GetJudge(role)->Update(CurTime);
}

void JudgementFormationManager::Reset() {
    CurEvent = JUDGEMENT_FORMATION_EVENT::None;
    // With the slots empty, the next turn to a base is accepted without asking about runners.
    for (auto& behaviour : JudgementBehaviour) behaviour.reset();
}
}  // namespace Tavo::Mechanism
