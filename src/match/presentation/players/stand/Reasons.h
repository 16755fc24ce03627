#pragma once

class DrawnBody;
class FieldCast;

// Where a man is seen to stand. The ball game has men run through each other and past a base, and the ball go through
// them, and it is never told otherwise. Each reason to show him elsewhere wishes that by itself, see `Wishes`, and only
// `WeighPlaces` knows their order.
void WeighPlaces(const FieldCast& cast);  // after each step of the game

void WishForLens(const FieldCast& cast);
void LeadRoundPlate(const FieldCast& cast);
void WishForLanes(const FieldCast& cast);
void WishForBags(const FieldCast& cast);
void WishForBall(const FieldCast& cast);

bool LeavesSecondTo(DrawnBody& fielder, const DrawnBody& runner);
