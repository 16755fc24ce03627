/*
 * Builds a bare body of scene objects and gives an actor his handle on it. CreateBody and Setting
 * share one table of markers, so whatever is built under a name is looked up again under the same
 * name. Afterwards movement goes through SetPosition and SetRotation, which do nothing while there
 * is no body.
 */
#include "engine/actors/ActorObject.h"

#include "engine/actors/Animator.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"

using Tavo::Mechanism::HeadLook;
COMPONENT(HeadLook)

namespace Tavo::Mechanism {
namespace {
constexpr std::string_view rootDummyName = "Root_Dummy";

struct BodyMarker {
    std::string_view name;
    Ref<SceneObject> ActorObject::*field;
    Vec3 place;  // until a state of the animator puts it elsewhere
};
constexpr BodyMarker bodyMarkers[] = {
    {"Bip001 Pelvis", &ActorObject::body, {0, 0, 0}},
    {"Bip001 Neck", &ActorObject::neck, {0, 1.55f, 0}},
    {"L_Hand_throw", &ActorObject::throwHand_L, {-0.3f, 0.9f, 0.1f}},
    {"R_Hand_throw", &ActorObject::throwHand_R, {0.3f, 0.9f, 0.1f}},
    {"L_Hand_catch", &ActorObject::glove_L, {-0.3f, 0.9f, 0.1f}},
    {"R_Hand_catch", &ActorObject::glove_R, {0.3f, 0.9f, 0.1f}},
};
}  // namespace

SceneObject& CreateBody(std::string name, SceneObject* parent) {
    SceneObject& body = Stage::Create(std::move(name), parent);
    SceneObject& root = Stage::Create(std::string(rootDummyName), &body);
    for (const BodyMarker& marker : bodyMarkers)
        Stage::Create(std::string(marker.name), &root).SetPosition(marker.place);
    body.Add<Animator>();
    body.Add<HeadLook>()->SetEnabled(false);
    return body;
}

// A second body is ignored: the fields stay with the first, which is only switched on again,
// though the handedness is taken anew. An empty object changes nothing at all.
void ActorObject::Setting(Ref<SceneObject> object, bool isLeft) {
    if (!object) return;
    isLeftHand = isLeft;
    if (!gameObject) {
        gameObject = object;
        rootDummy = object->Find(rootDummyName);
        if (rootDummy)
            for (const BodyMarker& marker : bodyMarkers) this->*marker.field = rootDummy->FindBelow(marker.name);
        NewHeadLookComponent = object->Get<HeadLook>();
    }
    gameObject->SetActive(true);
}

void ActorObject::SetPosition(Vec3 position) {
    // A height of -0.2 becomes 0.0001, and so does the 0 that RepositionFootStep passes.
    constexpr float lowest = 0.0001f;
    if (gameObject && !std::isnan(position.x))
        gameObject->SetPosition({position.x, std::max(lowest, position.y), position.z});
}

void ActorObject::SetRotation(Quat rotation) {
    if (gameObject) gameObject->SetRotation(rotation);
}

void ActorObject::LookAt(Vec3 point) {
    Vec3 way = Flat(point - GetPosition());
    // For a point straight above or below him there is no direction to turn to, so he keeps his
    // heading.
    if (glm::length(way) > 0) SetRotation(LookRotation(way));
}
}  // namespace Tavo::Mechanism
