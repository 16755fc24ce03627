#pragma once
#include "engine/actors/ActorObject.h"
#include "match/presentation/ball/BallSight.h"
#include "match/presentation/players/BatTrail.h"
#include "match/presentation/players/BodyPoser.h"
#include "match/presentation/players/Face.h"
#include "match/presentation/players/Footing.h"
#include "match/presentation/players/Momentum.h"
#include "match/presentation/players/PlayerMarks.h"
#include "match/presentation/players/PlayerModel.h"

class PlayerAnimation;

// A model that follows a body of the ball game, between its last two steps. The game never hears of it.
class DrawnBody {
public:
    static constexpr float sweetSpot = 0.63f;  // up the bat from his lower fist

    explicit DrawnBody(SceneObject& body);
    DrawnBody(const DrawnBody&) = delete;
    ~DrawnBody();

    PlayerModel model;
    PlayerMarks marks;
    BatTrail batTrail;
    bool isLeftHand = false;
    Shared<PlayerAnimation> animation;  // an umpire has none
    Vec3 detour{0};                     // from where the game has him, round somebody
    float detourTurn = 0;               // degrees, so that he still faces what he watches
    BodyPoser::Coming next;
    static constexpr std::array foresight{0.2f, 0.4f};  // seconds
    std::array<Vec3, 2> course;                         // where he will be by then

    void Step();
    void TakeMark();                     // a cut has placed him, and its camera won't wait for the next step
    void MakeRoomFor(DrawnBody& other);  // the game lets two stand on one base
    // A runner has his way to the base, and a fielder stands beside it, rather where the ball comes from.
    void LetPass(DrawnBody& runner, Vec3 ball);
    void PassBy(DrawnBody& other, float share);           // one of his own side, and goes so much of the way round
    void LetHitBy(const BallSight& ball);                 // one that isn't his goes past him, and not through him
    void LetThrowBy(const BallSight& ball, float later);  // in so many seconds it leaves the hand
    bool GoesRound(const DrawnBody& other) const;         // who plays the ball, while he runs elsewhere
    void AwaitThrowAt(Vec3 bag, float due);  // in so many seconds, to put somebody out: he needs a foot on it
    void KeepToBag();
    void LookPast(DrawnBody& fielder);  // an umpire, when the catcher has stood up before him
    void Draw(float share, float seconds, const BallSight& ball);   // that share of the way from one step to the next
    void MeetHands(DrawnBody& other);                               // who both hold a hand up slap them as they pass
    const SceneObject* HolderFor(const SceneObject& marker) const;  // the drawn bone for a hand or glove of the game
    // Where his hips drag over the ground, and how fast, since he was last asked; 0 for who is on his feet.
    std::pair<Vec3, Vec3> Scrape(float seconds);
    bool isTagging() const;                                       // and his glove isn't on the runner yet
    void AddContact(RenderScene& scene, const Mesh& spot) const;  // the dark where he touches the ground
    const SceneObject* body() const { return body_.get(); }
    bool isOf(Tavo::Mechanism::AnimatorController controller) const;

private:
    struct Place {
        Vec3 position{0};
        Quat rotation{1, 0, 0, 0};
    };
    enum class Task { None, Catch, Swing, Tag };
    static Task TaskIn(std::string_view state);
    static bool HasOrTakesBall(std::string_view state);
    struct Arm {
        Ref<SceneObject> hand, palm, pocket, sleeve, shoulderCap;

        void Reach(Vec3 way) const;
    };

    struct Slider {
        Vec3 hips{0}, limb{0};  // where the glove gets to him soonest
        bool isComing = false;
    };

    struct Throw {
        Vec3 bag{0};
        float due = 0;  // seconds
    };

    bool isUpright() const;
    bool isThrowing() const;
    Vec3 stand() const { return now.position + wantedAside; }
    float RoomNeeded() const;
    float UsualSide() const;
    std::pair<Vec3, Vec3> LaneOf(const DrawnBody& runner) const;
    void GiveWay(DrawnBody& runner, float share, float room, Vec3 ball);
    Vec3 LimbNearest(Vec3 glove) const;
    void FindSlider(const DrawnBody& runner);
    void StepAside(DrawnBody& other, Vec3 way, float share);
    void StandBeside(DrawnBody& runner, float share, float room = 1);
    bool LeavesBagTo(const DrawnBody& runner);
    void StayOnGround(float seconds);
    void TurnTo(Quat rotation, float seconds);
    void FindBones();
    std::string_view style() const;
    void StepBack(float moved);
    void RunOn();
    void WalkFrom(Vec3 way);  // to his place
    Vec3 GoToPlace(float seconds);
    Vec3 GoAside(float seconds);
    void FollowState(const BodyPoser::Moment& moment, const Place& place);
    Vec3 RunInCut(float seconds, Place& place);
    void WatchBall(float seconds, const BallSight& ball);
    void ReachForBall(float seconds, const BallSight& ball);
    void AimGlove(const BallSight& ball);
    void HoldGlove(Vec3 reached, float seconds, const BallSight& ball);
    void AimBat(const BallSight& ball);
    void AimTag();
    void NoteTouch();

    Ref<SceneObject> body_;
    Ref<Tavo::Mechanism::Animator> animator;
    Ref<Tavo::Mechanism::HeadLook> headLook;
    std::optional<BodyPoser> poser;
    std::optional<Footing> footing;
    Face face;
    Ref<SceneObject> pelvis, head, bat;
    std::array<Ref<SceneObject>, 2> feet;
    std::array<Arm, 2> gloveArms;  // of a right-hander, and of a left-hander

    Place before, now;
    std::optional<Vec3> anchor;  // where a motion began that has his stride in it
    Place fromMark;              // how far he has run in a cut
    bool wasThere = false, hasJumped = true;
    int entry = -1;
    Task task = Task::None;
    bool reachesWithBat = false;
    Quat facing{1, 0, 0, 0};  // the game turns him at once; he takes a moment
    Quat look{1, 0, 0, 0};
    Vec3 reach{0};
    std::optional<Vec3> caughtAt;  // how far he had reached as a pitch came into his glove
    Vec3 hips{0};
    Vec3 aside{0}, wantedAside{0};
    std::optional<Slider> slider;  // whom he tags
    std::optional<Throw> awaited;
    bool hasTouched = false;
    float sinceTag = 0, backAway = 0;  // seconds, and metres that he leaves to him
    Vec3 away{0};  // from his place: between two pitches the game puts him there at once, and he is seen to walk
    float walkSpeed = 0;
    Momentum momentum;                          // past a ball that he has caught
    bool isFielding = false, isBeaten = false;  // by the ball that comes
    float sunk = 0;                             // metres
    bool leavesBag = false;                     // second base, to who has slid there
};
