#pragma once
#include <array>
#include <vector>

#include "runtime/base/Enum.h"
#include "runtime/draw/RenderScene.h"
#include "runtime/world/WorldPart.h"

// The ballpark: behind the menus, and the ground of every match. It brings its sky and its light.
class Ballpark : public WorldPart {
public:
    NESTED_ENUM(Time, Morning, Afternoon, Night)

    Time GetTime() const { return time; }
    void SetTime(Time value);

    void AddTo(RenderScene& scene) override;

protected:
    void OnCreated() override;
    void OnShown() override;

private:
    void BuildField();
    void BuildMarks();
    void BuildStands();
    void SeatCrowd();
    void BuildTowers();

    Shared<Mesh> field, mound, marks, stands, towers, bulbs, halo;
    Shared<Material> ground, dayBulbs, nightBulbs, glow;
    std::array<Shared<Material>, 3> skies;
    Shared<Crowd> crowd;
    std::vector<Mat4> halos;
    Time time = Time::Night;

    FIELDS(WorldPart, time)
};
