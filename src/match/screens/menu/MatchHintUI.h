#pragma once
#include "match/screens/GameStateUI.h"

class Text;

// Says a thing that the field doesn't show, at the moment in which it matters, and not for long: each player is told a
// few times at the most.
class MatchHintUI : public StatePanel {
public:
    NESTED_ENUM(Hint, Swing, SwingByBall, Aim, FollowingBat, HiddenRing, HiddenSpot, Colours, Runners, Fielders, Throws,
                Mistake, DirtBall, None)

    void Init() override;
    void OnEnter(State state) override;
    void OnUpdate(State state) override;

private:
    static Hint HintFor(State state);
    static Hint HintAfterPitch();
    static Hint HintOfMark();
    static Hint HintOfSlip();
    bool SuggestReliever(State state);
    void Tell(Hint hint);
    void Show(Hint hint);

    Ref<SceneObject> go_Hint, go_Info;
    Ref<SceneObject> go_Ball;  // as big as one that it is time to swing at
    Ref<Text> txt_Hint;
    Hint shown = Hint::None;  // the last one; none for a reliever
    bool wasBatting = false;
    int tiredCardTID = 0;  // the pitcher for whom a reliever was suggested last

    FIELDS(StatePanel, go_Hint, go_Info, go_Ball, txt_Hint)
};
