#pragma once
#include "engine/fielders/DPlayerTypes.h"
#include "runtime/base/Math.h"

namespace Tavo::Mechanism {
class DPlayer;
enum class DEFENSE_DIRECTION : int;

// The words that all act lists are written in.
namespace DActFunc {
void Run(DPlayer& player, float start, int runType);
void RunStop(DPlayer& player, float start, int stopType);
// To face the target from wherever he stands by then.
void Turn(DPlayer& player, float start, float duration, Vec3 target, TurnKind kind = TurnKind::Plain);
// What he faces after turning that far to his glove side from the target.
Vec3 Beside(const DPlayer& player, Vec3 target, float degrees);
// The type of a fast run for one who faces home plate.
int FastRunType(DPlayer& player, Vec3 target);
// The turn with which a run of that type sets off.
void RunStartTurn(DPlayer& player, float start, int runType, Vec3 target);

// The motion of a lunge at a ball that he won't get. The height is in centimetres.
int GetHustleCatchParameter(float height, float distance, DEFENSE_DIRECTION direction);
// Undoes the idle tail of a catch, before a new plan takes him.
void RemoveCatchEndBehaviour(DPlayer& player);
}  // namespace DActFunc
}  // namespace Tavo::Mechanism
