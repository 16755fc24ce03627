#pragma once
#include "lobby/shop/packs/LotteryEffectTables.h"

class Mesh;

namespace Shop {
// Something that he holds in a shot.
struct Prop {
    Shared<Mesh> mesh;
    std::string bone;  // it lies at that bone's origin
};

Prop MakeProp(LotteryEffectEquip type);
}  // namespace Shop
