#pragma once
#include "engine/field/FieldShape.h"
#include "runtime/draw/RenderScene.h"
#include "runtime/world/WorldPart.h"

class MeshRenderer;

// The ballpark: behind the menus, and the ground of every match. It builds what stands there; the widget HomePark
// lights it.
class Ballpark : public WorldPart {
public:
    int time = 0;        // the step of light it opens with
    int stadiumTID = 0;  // whose fences it is built with

    void ShowTime(int step);
    void ShowWeather(int weather);
    void ShowQuality(int quality);

    void AddTo(RenderScene& scene) override;

protected:
    void OnCreated() override;
    void OnStarted() override;
    void OnRemoved() override;

private:
    void BuildField();
    void BuildMarks();
    void BuildStands();
    void SeatCrowd();
    void BuildTowers();
    void BakeLamplight();

    FieldShape shape;
    Ref<MeshRenderer> ground, marks, stands, towers, bulbs, halos;
    Shared<Crowd> crowd;

    FIELDS(WorldPart, time, stadiumTID, ground, marks, stands, towers, bulbs, halos)
    METHODS(ShowTime, ShowWeather, ShowQuality)
};
