#pragma once
#include <array>
#include <vector>

#include "runtime/draw/RenderScene.h"

// The ballpark: behind the menus, and the ground of every match.
class Ballpark {
public:
    enum class Time { Morning, Afternoon, Night };

    Ballpark();

    // Puts the field, the stands, the sky and the light of that time into a scene that doesn't outlive the ballpark.
    void AddTo(RenderScene& scene, Time time) const;

    static View FromHome();       // over the plate to the mound
    static View FromTheStands();  // the whole field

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
};
