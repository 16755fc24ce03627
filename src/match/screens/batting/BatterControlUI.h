#pragma once
#include "match/screens/controls/CommonControlUI.h"

class MatchBatterUI;
namespace Match {
class Player;
}

// The batter's buttons. The classic controls choose between two ways of aiming; the new ones have two switches, and a
// log of the pitches.
class BatterControlUI : public CommonControlUI {
public:
    void Initialize(Ref<MatchBatterUI> screen);
    void OnUpdate(State state) override;
    void SetActive_Contact(bool isShown);  // the choice of how to aim, which only ever shows before the pitch

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    enum ItemType { swing, ready, bunt, pitchlog, camchange, steal1b, steal2b, steal3b };

    void OnReady();
    void OnSwingPress();
    bool IsMeantForReady(double seenTime) const;
    void OnBuntPress();
    void OnBuntRelease();
    void OnSteal(int base, bool isOn);
    void OnCameraChange();
    void SetActive_PitchLog(bool isOpen);

    void SetPredictionContact(bool isOn);
    void SetAutoContact(bool isOn);
    void SetAutoTracking(bool isOn);
    void SetAutoPredict(bool isOn);
    void ShowAim();
    void ShowChoices();
    void OfferSteals();
    void OfferSteal(int base, const Match::Player& runner);
    void OfferFreeBases();

    Ref<MatchBatterUI> batterUI;
    Ref<SceneObject> obj_Contact, obj_Switches, obj_Steals, obj_GuessHitNoty;
    Ref<Toggle> toggle_Prediction, toggle_Auto, toggle_AutoTracking, toggle_AutoPredict;
    Ref<Text> text_Steals;   // what the last order was
    bool isFilling = false;  // toggles are being set, not touched
    bool isReady = false;    // he has said so before this pitch
    double swingSince = 0;   // game time at which one button took the other's place

    FIELDS(CommonControlUI, obj_Contact, obj_Switches, obj_Steals, obj_GuessHitNoty, toggle_Prediction, toggle_Auto,
           toggle_AutoTracking, toggle_AutoPredict, text_Steals)
    METHODS(OnReady, OnSwingPress, OnBuntPress, OnBuntRelease, OnCameraChange, SetActive_PitchLog, SetPredictionContact,
            SetAutoContact, SetAutoTracking, SetAutoPredict)
};
