#include "engine/actors/Actor.h"
#include "engine/core/Geometry.h"
#include "engine/core/Instance.h"
#include "engine/umpires/Judge.h"
#include "engine/umpires/JudgeManager.h"
#include "match/data/GameInfo.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/players/FieldCast.h"
#include "match/presentation/players/stand/Reasons.h"

namespace {
void SeeAt(const FieldCast& cast, const Engine::Judge& umpire, Vec3 place) {
    DrawnBody* body = cast.Find(umpire.playerObject.get());
    if (!body) return;
    const Vec3 way = place - umpire.GetPos(), watched = umpire.watched() - umpire.GetPos();
    body->standing.wishes.detour = way;
    body->standing.wishes.turn = std::remainder(Engine::Heading(watched - way) - Engine::Heading(watched), 360.0f);
}

// With men on base the second umpire works inside the diamond, where he would hide the play at his own base.
void ClearViewOfSecond(const FieldCast& cast) {
    constexpr Vec3 inside{2, 0, 34.5f}, towardShort{-5.2f, 0, -3.5f};
    constexpr float isInside = 1.5f, isOutside = 6;
    const Engine::Judge* umpire = Engine::Instance::JUDGE_MANAGER().GetJudge(Engine::ePP_JUDGE_2B);
    if (!umpire) return;
    const float distance = Engine::FlatDistance(umpire->GetPos(), inside);
    SeeAt(cast, *umpire, umpire->GetPos() + towardShort * (1 - glm::smoothstep(isInside, isOutside, distance)));
}

// Who comes home with a home run is seen from behind the plate: there its umpire watches from the infield.
void ClearWayHome(const FieldCast& cast) {
    constexpr Vec3 infield{2.2f, 0, 3};
    const Engine::Judge* umpire = Engine::Instance::JUDGE_MANAGER().GetJudge(Engine::ePP_JUDGE_H);
    if (!umpire || !Match::Instance::isValid()) return;
    const Match::GameStateType state = Match::Instance::gameMgr->GetGameState();
    const bool isBallGone = state >= Match::GameStateType::TurnEnd && state <= Match::GameStateType::Score;
    const bool isHomeRun = Match::Instance::gameInfo().hitResult() == Match::HitResult::Homerun;
    SeeAt(cast, *umpire, isHomeRun && isBallGone ? infield : umpire->GetPos());
}
}  // namespace

void WishForLens(const FieldCast& cast) {
    ClearViewOfSecond(cast);
    ClearWayHome(cast);
}
