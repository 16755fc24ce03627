#pragma once
#include "runtime/object/Shared.h"

class Mesh;

// A spectator whom the cameras see well, as the shader Guest wants him: sitting, looking along -z, his hips at 0. The
// joints of a vertex say what moves it, what dyes it, who of them wears it, and its side. On a limb, x is how far it is
// from the middle, and y how many bones from the shoulder or hip.
namespace GuestMesh {
enum Part : uint8_t { Trunk, Head, Lip, Arm, Leg, Seat, Thing };  // where nobody sits, his seat is all there is
enum Dye : uint8_t { OwnColor, Shirt, Skin, Hair, Cap, Trousers, Sleeve, Trim, Plastic };
enum Wearer : uint8_t { Everybody, Capped, LongHaired, Bearded, Dazzled, Striped };

Shared<Mesh> Make();  // with a coarse one for who sits far away
}  // namespace GuestMesh
