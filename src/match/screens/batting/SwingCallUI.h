#pragma once
#include "match/screens/GameStateUI.h"

class Text;

// Tells the user how he swung, and why he missed or fouled: beside the zone and at once, since he looks there. Once the
// camera has left the plate it stands aside.
class SwingCallUI : public StatePanel {
public:
    static std::string Word();          // for his last swing; empty when nothing was wrong with it
    static std::string ContactWords();  // how he met the ball that is in play; empty without one
    static bool WasMetWell();           // nothing was wrong with his part in it

    void OnEnter(State state) override;
    void OnUpdate(State state) override;

protected:
    bool IsShownIn(State state) const override;

private:
    void Call();
    void Tell(int word, int reason);
    void Place();

    Ref<SceneObject> go_Call, go_Reason;
    Ref<LayoutRect> placeInPlay;
    Ref<Text> txt_Fault, txt_Reason;
    Ref<SceneObject> needle;  // on the scale from too early to too late
    Ref<LayoutRect> green;    // what counts as in time
    float sinceSwing = 0;
    bool isTold = false, isAside = false;

    FIELDS(StatePanel, go_Call, go_Reason, placeInPlay, txt_Fault, txt_Reason, needle, green)
};
