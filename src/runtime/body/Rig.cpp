/*
 * Turns a skeleton into a tree of scene objects, poses them, and draws the worn parts as one
 * skinned mesh. Build comes first: without a skeleton AddTo draws nothing. AddTo joins the parts
 * anew only when one was switched on or off or has gone, then works out the bone matrices from
 * where the objects stand now.
 */
#include "runtime/body/Rig.h"

#include "runtime/draw/RenderScene.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"

COMPONENT(Rig)

namespace {
void Append(Mesh& whole, const Mesh& part, Color dye) {
    auto first = uint32_t(whole.vertices.size());
    for (MeshVertex vertex : part.vertices) {
        // The vertex is a copy, so the part keeps its own colours. Three bytes are dyed and
        // rounded, 201 by 0.5 to 101; the fourth stays as it is.
        auto* channels = reinterpret_cast<uint8_t*>(&vertex.color);
        for (float share : {dye.r, dye.g, dye.b}) {
            *channels = uint8_t(*channels * share + 0.5f);
            ++channels;
        }
        whole.vertices.push_back(vertex);
    }
    for (uint32_t index : part.indices) whole.indices.push_back(first + index);
}
}  // namespace

void Rig::Build(Shared<Skeleton> skeleton) {
    if (skeleton_ || !skeleton) return;
    skeleton_ = std::move(skeleton);
    for (const Skeleton::Bone& bone : skeleton_->bones) {
        bool isRoot = bone.parent < 0;
        SceneObject& node = Stage::Create(bone.name, isRoot ? &object() : bones[size_t(bone.parent)].get());
        node.SetPosition(bone.place);
        // Bones are unturned at rest, so places simply add up; the parent is already in the list
        // because it stands earlier.
        rest.push_back(bone.place + (isRoot ? Vec3(0) : rest[size_t(bone.parent)]));
        bones.emplace_back(&node);
    }
    skinning.resize(bones.size());
    joined.coarse = MakeShared<Mesh>();
}

void Rig::Apply(const Pose& pose) {
    for (size_t i = 1; i < std::min(pose.count, bones.size()); ++i) {
        bones[i]->SetRotation(pose.turns[i]);
        if (pose.isMoved(i)) bones[i]->SetPosition(pose.places[i]);
    }
}

SceneObject& Rig::AddPart(std::string name, Shared<Mesh> mesh, Color dye) {
    SceneObject& part = Stage::Create(std::move(name), &object());
    part.SetActive(false);
    parts.push_back({&part, std::move(mesh), dye});
    return part;
}

Shared<Mesh> Rig::MeshOf(const SceneObject& part) const {
    auto found = std::ranges::find(parts, &part, [](const Part& each) { return each.object.get(); });
    return found == parts.end() ? Shared<Mesh>() : found->mesh;
}

bool Rig::HasChangedParts() {
    bool hasChanged = false;
    for (Part& part : parts) {
        bool isWorn = part.object && part.object->Active();
        // The exchange runs for every part, even after a change is found, so that JoinParts sees
        // all flags up to date.
        hasChanged |= std::exchange(part.isJoined, isWorn) != isWorn;
    }
    return hasChanged;
}

void Rig::JoinParts() {
    // A part without a coarse mesh goes into the coarse form whole.
    for (Mesh* form : {&joined, joined.coarse.get()}) {
        form->vertices.clear(), form->indices.clear();
        for (const Part& part : parts)
            if (part.isJoined)
                Append(*form, form != &joined && part.mesh->coarse ? *part.mesh->coarse : *part.mesh, part.dye);
        form->Changed();
    }
}

void Rig::AddTo(RenderScene& scene) {
    if (!skeleton_) return;
    if (HasChangedParts()) JoinParts();
    if (joined.indices.empty()) return;
    const Mat4& place = object().ToWorld();
    Mat4 toBody = glm::inverse(place);
    for (size_t i = 0; i < bones.size(); ++i) {
        skinning[i] = toBody * bones[i]->ToWorld();
        // Puts a shift by -rest before the bone's own matrix. For an unposed bone at rest (0, 1,
        // 0) the matrix moves by (0, 1, 0) and the shift by (0, -1, 0), so its vertices stay put.
        skinning[i][3] = skinning[i] * Vec4(-rest[i], 1);
    }
    scene.things.push_back({.mesh = &joined,
                            .material = material.get(),
                            .place = place,
                            .layers = layers(),
                            .castsShadow = castsShadow,
                            .bones = skinning});
}
