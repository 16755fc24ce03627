#pragma once
#include "cards/PlayerPitchStat.h"
#include "match/data/TurnRecords.h"
#include "match/screens/controls/CommonControlUI.h"

class Atlas;
class PitchingScreen;

// The pitcher's buttons that both ways to pitch have: his pitches, pick-offs, the walk, the catcher's call, the log.
class PitcherControlBase : public CommonControlUI {
public:
    NESTED_ENUM(Function, Hold1B, Hold2B, Hold3B, PitchLog, CatcherLead, Balls, Pitch, Camera, AutoRelease,
                ManualRelease)

    using CommonControlUI::Init;
    virtual void Attach(PitchingScreen& screen);
    void Set();  // shows the pitches of the man on the mound
    void Select(PitchType slot);
    PitchType selectType() const { return selected; }
    void ShowCatcherLead(bool isOn);
    void OnEnter(State state) override;

    Action<> onChange;  // of the selected pitch

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;
    void RefreshHold(bool isOffered);
    void ShowItem(Function item, bool value);

    Ref<PitchingScreen> pitcherUI;
    Ref<SceneObject> obj_group_pitchType, obj_group_left;

private:
    void SetCatcherLead(bool isOn);
    void Hold(Match::BaseType base);
    void OnHold1Base() { Hold(Match::BaseType::Base_1); }
    void OnHold2Base() { Hold(Match::BaseType::Base_2); }
    void OnHold3Base() { Hold(Match::BaseType::Base_3); }
    void OnIBB();
    void OnPitchPress();
    void OnPitchRelease();
    void OnPitchLogPress();
    void OnPitchLogRelease() { SetActive_PitchLog(false); }
    void OnCameraChange();
    void SetActive_PitchLog(bool isOn);
    void Confirm() const;

    std::vector<Ref<CommonControlItemUI>> item_pitchType;
    Shared<Atlas> atlas;
    bool isSilent = false;
    PitchType selected = PitchType::Pitch01;  // outlives the pitch and the batter
    bool isLogOpen = false;

    FIELDS(CommonControlUI, obj_group_pitchType, obj_group_left, item_pitchType, atlas, isSilent)
    METHODS(SetCatcherLead, OnHold1Base, OnHold2Base, OnHold3Base, OnIBB, OnPitchPress, OnPitchRelease, OnPitchLogPress,
            OnPitchLogRelease, OnCameraChange)
};

class PitcherControlUI : public PitcherControlBase {
public:
    void Attach(PitchingScreen& screen) override;

protected:
    void Apply(State state) override;

private:
    void SetAutoRelease(bool isOn);
    void RefreshIBB();

    Ref<SceneObject> obj_group_release;

    FIELDS(PitcherControlBase, obj_group_release)
    METHODS(SetAutoRelease)
};

// Its pick-offs are offered once the aim is taken, in place of the release.
class PitcherControlUI_v2 : public PitcherControlBase {
protected:
    void Apply(State state) override;

    FIELDS(PitcherControlBase)
};
