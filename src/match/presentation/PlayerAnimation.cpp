/*
 * Keeps the motion asked for apart from the one in use: a different one raises the refresh flag,
 * and ReplaceAnimation lowers it and takes the motion over, or a pitcher's default where none was
 * given.
 */
#include "match/presentation/PlayerAnimation.h"

#include "engine/actors/Actor.h"

void PlayerAnimation::SetReplaceMotion(std::string motion) {
    inputMotion = std::move(motion);
    isRefresh_ |= !inputMotion.empty() && inputMotion != replaceMotion_;
}

std::string_view PlayerAnimation::GetReplaceMotion() const {
    return inputMotion.empty() && actor && actor->isPitcher() ? DefaultPitcherMotion(actor->pitcherHand) : inputMotion;
}

std::string_view PlayerAnimation::DefaultPitcherMotion(int pitcherHand) {
    // Over, side and under; with the right arm, then with the left.
    constexpr std::string_view motions[] = {"P_R", "P11000001", "P11000002", "P_L", "P11000004", "P11000005"};
    // The cast turns a negative hand into a huge number, so one test covers both ends: 3 gives
    // P_L, while 6 or -1 gives an empty name.
    return size_t(pitcherHand) < std::size(motions) ? motions[pitcherHand] : "";
}

Engine::AnimatorController PlayerAnimation::FindSrcAnimator() const {
    using enum Engine::AnimatorController;
    return !actor ? None : actor->isDefender() ? DEFENDER : actor->isJudge() ? JUDGEMENT : ATTACKER;
}

bool PlayerAnimation::ReplaceAnimation() {
    isRefresh_ = false;
    replaceMotion_ = GetReplaceMotion();
    return true;
}
