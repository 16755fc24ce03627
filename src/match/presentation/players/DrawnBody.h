#pragma once
#include "engine/actors/ActorObject.h"
#include "match/presentation/players/BatTrail.h"
#include "match/presentation/players/Bones.h"
#include "match/presentation/players/Doing.h"
#include "match/presentation/players/Face.h"
#include "match/presentation/players/Footing.h"
#include "match/presentation/players/Gaze.h"
#include "match/presentation/players/PlayerMarks.h"
#include "match/presentation/players/PlayerModel.h"
#include "match/presentation/players/Reach.h"
#include "match/presentation/players/stand/ShownStance.h"

struct BallSight;

// A model that follows a body of the ball game, between its last two steps. The game never hears of it.
class DrawnBody {
public:
    explicit DrawnBody(SceneObject& body);
    DrawnBody(const DrawnBody&) = delete;
    ~DrawnBody();

    PlayerModel model;
    PlayerMarks marks;
    BatTrail batTrail;
    Bones bones;
    Doing doing;
    ShownStance standing;
    bool isBelowPicture = false;  // but for his head

    void Step();
    void TakeMark();                                                // a cut has placed him, and its camera won't wait
    void FindSlider(std::span<const Shared<DrawnBody>> men);        // whom he tags
    void Draw(float share, float seconds, const BallSight& ball);   // that share of the way from one step to the next
    void MeetHands(DrawnBody& other);                               // who both hold a hand up slap them as they pass
    const SceneObject* HolderFor(const SceneObject& marker) const;  // the drawn bone for a hand or glove of the game
    bool isTagging() const;                                         // and his glove isn't on the runner yet
    void AddContact(RenderScene& scene, const Mesh& spot) const;    // the dark where he touches the ground
    const SceneObject* body() const { return body_.get(); }
    bool holdsMan() const { return poser && poser->holdsMan(); }

private:
    void FindBones();
    void FollowState(const BodyPoser::Moment& moment, const ShownStance::Place& place);
    Vec3 RunInCut(float seconds, ShownStance::Place& place);

    Ref<SceneObject> body_;
    std::optional<BodyPoser> poser;
    std::optional<Footing> footing;
    Face face;
    Reach reach;
    Gaze gaze;
};
