/*
 * Clones a tree in two passes: first all objects and components are made and noted as twins, then
 * the fields are copied. A field may refer to something further on in the tree, whose twin would
 * not exist yet in a single pass. The table of twins is shared, so one clone has to be finished
 * before another begins.
 */
#include "runtime/object/Clone.h"

#include "runtime/object/Component.h"
#include "runtime/object/SceneObject.h"
#include "runtime/object/Type.h"

namespace {
// For each life slot, one more than its place in the list of the clone that is under way; 0 outside.
uint32_t twinOf[maxLives];

void CopyFields(Component& to, const Component& from, const Twins& twins) {
    // Each class lists its own fields, so the way leads up through the bases.
    for (const Type* type = &from.type(); type; type = type->base)
        for (const Field& field : type->fields) field.kind->Copy(field.In(&to), field.In(&from), twins);
}
}  // namespace

Twins::~Twins() {
    // Clears just the slots this clone has used, not the whole table.
    for (const Twin& twin : twins) twinOf[twin.slot] = 0;
}

void Twins::Add(const void* from, void* to, Life fromLife, Life toLife) {
    twins.push_back({static_cast<const char*>(from), static_cast<char*>(to), toLife, fromLife.slot});
    // Taken after the push, so the first twin gets 1 and 0 still means none.
    twinOf[fromLife.slot] = uint32_t(twins.size());
}

const Twins::Twin* Twins::Find(Life life) const {
    uint32_t place = twinOf[life.slot];
    return place ? &twins[place - 1] : nullptr;
}

struct TreeCloner {
    Twins twins;
    std::vector<std::pair<Component*, const Component*>> pairs;

    std::unique_ptr<SceneObject> Objects(const SceneObject& from) {
        auto to = std::make_unique<SceneObject>(from.name);
        to->CopyOwn(from);
        twins.Add(&from, to.get(), from.life(), to->life());
        for (auto& component : from.components_) {
            Component& copy = to->AddSleeping(component->type());
            // Set directly, as SetEnabled is for changes that may wake or put to sleep.
            copy.enabled_ = component->enabled_;
            twins.Add(component.get(), &copy, component->life(), copy.life());
            pairs.push_back({&copy, component.get()});
        }
        for (auto& child : from.children_) to->Adopt(Objects(*child));
        return to;
    }
};

std::unique_ptr<SceneObject> CloneTree(const SceneObject& from) {
    TreeCloner cloner;
    auto to = cloner.Objects(from);
    for (auto& [copy, original] : cloner.pairs) CopyFields(*copy, *original, cloner.twins);
    return to;
}
