#pragma once
#include "runtime/base/Math.h"

class SceneObject;

// In the game the ball is in the next hand at once. It is seen to go there from where it was.
class HandOver {
public:
    bool Follow(const SceneObject* drawnHolder);  // whether it has just changed hands
    void Begin(Vec3 way, float battedSpeed);
    void GoOn(float seconds, float battedSpeed);
    static float UntilThrowIsCaught();  // 0 unless one is under way

    Vec3 offset{0};  // to where it is still seen

private:
    bool FliesOn(float battedSpeed) const;

    const SceneObject* holder = nullptr;  // only compared
};
