#pragma once
#include "match/screens/GameStateUI.h"
#include "runtime/base/Color.h"
#include "runtime/object/Shared.h"

class Graphic;
class Image;
class Text;
struct Sprite;

// The frame of the strike zone, and where the last pitches to this batter went.
class StrikeZoneUI : public StatePanel {
public:
    static constexpr size_t def_Max_Pitch_History = 10;

    void Init() override;
    void OnEnter(State state) override;
    void OnUpdate(State state) override;

    void Refresh();                    // follows the camera
    float GetStrikeZoneScale() const;  // what a way of the stick is multiplied by, to reach the corners from any camera

    Ref<SceneObject> pitchLog;  // the same pitches in words

protected:
    bool IsShownIn(State state) const override;

private:
    void Refresh_Log();
    void Appear();

    Ref<LayoutRect> img_StrikeZone, img_PitchResult;
    Ref<Text> txt_PitchLog;
    std::array<Ref<Image>, def_Max_Pitch_History> img_ball;

    FIELDS(StatePanel, pitchLog, img_StrikeZone, img_PitchResult, txt_PitchLog)
};

// Where in the zone the batter hits well. It shows while the pitch log is held open.
class HotColdZoneUI : public StatePanel {
public:
    static Color GetHotColdColor(float average);

    void OnEnter(State state) override { SetActive(false); }

protected:
    void OnLateFrame() override;

private:
    std::vector<Ref<Graphic>> hotCold;  // three by three

    FIELDS(StatePanel, hotCold)
};

class BallCompetenceItemUI : public UIBase {
public:
    void Apply(int pitchTID, float pitchRate, const Shared<Sprite>& bgGrade);

private:
    Ref<Text> txt_type, txt_gage;
    Ref<Image> img_Type;

    FIELDS(UIBase, txt_type, txt_gage, img_Type)
};

// What the pitcher throws, how well and how often. It shows while the pitch log is held open.
class BallCompetenceUI : public StatePanel {
public:
    void OnEnter(State state) override;

protected:
    void OnLateFrame() override;  // beside the zone, across from the batter

private:
    void Refresh();

    Ref<BallCompetenceItemUI> firstRow;
    std::vector<Ref<BallCompetenceItemUI>> pitchType;

    FIELDS(StatePanel, firstRow)
};
