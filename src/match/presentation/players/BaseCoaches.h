#pragma once
#include "match/presentation/players/DrawnBody.h"

class FieldCast;

// Two of the side at bat stand in the boxes beside first and third, and the one at third shows runners the way. The
// ball game knows nothing of them.
class BaseCoaches {
public:
    void Step(FieldCast& cast);

private:
    struct Coach {
        Ref<SceneObject> body;
        Ref<Engine::Animator> animator;
        Engine::AniState state;
    };

    void Bring(FieldCast& cast, std::array<Coach, 2>& pair, int uniformTID) const;
    void Direct(Coach& coach, bool isAtThird) const;

    std::array<std::array<Coach, 2>, 2> sides;  // away and home: at first, at third
};
