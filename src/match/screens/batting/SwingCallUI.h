#pragma once
#include "match/screens/GameStateUI.h"

class Text;

// Tells the user why his swing missed or went foul, beside the zone and at once: he looks there.
class SwingCallUI : public StatePanel {
public:
    static std::string Word();  // for his last swing; empty when nothing was wrong with it

    void OnEnter(State state) override;
    void OnUpdate(State state) override;

protected:
    bool IsShownIn(State state) const override;

private:
    void Call();
    void Place();

    Ref<SceneObject> go_Call, go_Reason;
    Ref<Text> txt_Fault, txt_Reason;
    Ref<SceneObject> needle;  // on the scale from too early to too late
    float sinceSwing = 0;
    bool isTold = false;

    FIELDS(StatePanel, go_Call, go_Reason, txt_Fault, txt_Reason, needle)
};
