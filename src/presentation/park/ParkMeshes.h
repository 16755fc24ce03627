#pragma once
#include <vector>

#include "presentation/park/ParkPlan.h"
#include "runtime/object/Shared.h"

class Crowd;
class Material;
class Mesh;
class MeshMaker;
class Texture;

// All that stands in a ballpark, made from its plan.
namespace ParkMeshes {
Shared<Mesh> EvenlyLit(MeshMaker& maker);  // done, with every face as bright as the field
// What stands all around, cut like a cake: of most of it a camera sees nothing.
std::vector<Shared<Mesh>> InSlices(const Mesh& ring);

// ParkField.cpp
Shared<Mesh> Ground(const ParkPlan& plan);
Shared<Mesh> Mound();
Shared<Mesh> Marks(const ParkPlan& plan);  // bases, plate, rubber, foul poles
Shared<Texture> Grain();
Vec4 Stripes(Mowing mowing);  // as the field's shader takes them
Shared<Mesh> Wall(const ParkPlan& plan);
Shared<Mesh> Net(const ParkPlan& plan);  // behind home plate
struct Sign {
    std::string text;
    Shared<Mesh> mesh;
};
std::vector<Sign> Signs(const ParkPlan& plan);  // the distances, and the park's name

// ParkStands.cpp
Shared<Mesh> Stands(const ParkPlan& plan);
Shared<Mesh> Outside(const ParkPlan& plan);
struct Towers {
    Shared<Mesh> poles, bulbs, halos;
};
Towers LightTowers(const ParkPlan& plan);
Shared<Texture> Lamplight(const ParkPlan& plan, Box area);

// ParkSpectators.cpp. They come in blocks, so that those whom no camera sees cost nothing. Guests have the best seats.
struct Block {
    Shared<Crowd> crowd;
    Vec3 center{0};
    float radius = 0;
    bool isInGaps = false;  // they sit where the others leave seats free
};
std::vector<Block> Spectators(const ParkPlan& plan, const Shared<Material>& fans, const Shared<Mesh>& guest,
                              const Shared<Material>& guests);

// ParkFittings.cpp. Side 1 is first base's, -1 third's.
void AddDugout(MeshMaker& maker, const ParkPlan& plan, float side);
Shared<Mesh> DugoutWall(const ParkPlan& plan, float side);
// Where somebody waits in it: upright at the rail, or on the bench, from where he gets up to there.
struct Post {
    Vec3 place;
    float heading;  // degrees, toward the field
    bool isAtRail;
};
std::vector<Post> DugoutPosts(const ParkPlan& plan, float side);
void AddCentreField(MeshMaker& maker, const ParkPlan& plan);  // batter's eye, the screen's frame, flagpoles
Shared<Mesh> BigScreen(const ParkPlan& plan);
Mat4 AboveScreen(const ParkPlan& plan);               // the middle of the board with the park's name
Shared<Mesh> Flag(const ParkPlan& plan, float side);  // 0 is the one above the screen
}  // namespace ParkMeshes
