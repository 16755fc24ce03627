#include "match/presentation/players/Gaze.h"

#include "engine/actors/ActorObject.h"
#include "match/presentation/ball/BallSight.h"

Gaze::Gaze(const SceneObject& body) : told(body.Get<Engine::HeadLook>()) {}

void Gaze::Turn(SceneObject& head, const BallSight& ball, bool watchesBall, float seconds) {
    constexpr float mostDegrees = 55, behindHim = 125, turnTime = 0.12f;
    Quat wanted{1, 0, 0, 0};
    const bool isTold = told && told->Enabled();
    if (isTold || (ball.isFree && !ball.isPitch && watchesBall)) {
        const Vec3 place = isTold ? told->target : ball.place;
        const Vec3 way = Engine::Unit(glm::conjugate(head.WorldRotation()) * (place - head.WorldPosition()));
        const float degrees = glm::degrees(std::acos(glm::clamp(way.z, -1.0f, 1.0f)));
        if (degrees > 1 && degrees < behindHim)
            wanted = glm::angleAxis(glm::radians(std::min(degrees, mostDegrees) * (isTold ? told->weight : 1)),
                                    Engine::Unit(Vec3(-way.y, way.x, 0)));
    }
    look = Nlerp(look, glm::normalize(wanted), std::min(seconds / turnTime, 1.0f));
    head.SetRotation(head.Rotation() * look);
}
