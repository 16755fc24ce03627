#pragma once
#include "match/presentation/players/BodyPoser.h"
#include "runtime/object/Ref.h"

class PlayerAnimation;
class SceneObject;

// What the game has a man do.
class Doing {
public:
    enum class Task { None, Catch, Swing, Tag };

    explicit Doing(const SceneObject& body);

    bool isAnew() const;  // since he was last seen to begin something
    void Begin();
    bool isTagging() const;  // by now, and perhaps not seen yet
    bool isThrowing() const;
    bool isOf(Tavo::Mechanism::AnimatorController kind) const;
    std::string_view style() const;

    Ref<Tavo::Mechanism::Animator> animator;
    Shared<PlayerAnimation> animation;  // an umpire has none
    BodyPoser::Coming next;
    Task task = Task::None;
    bool isFielding = false;                    // he has the ball, or takes it
    bool meetsBall = false, hasTagged = false;  // as far as his motion is seen

private:
    static Task TaskIn(std::string_view state);

    int entry = -1;
};
