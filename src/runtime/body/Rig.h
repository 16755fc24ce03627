#pragma once
#include "runtime/base/Color.h"
#include "runtime/body/Pose.h"
#include "runtime/object/Shared.h"
#include "runtime/world/WorldPart.h"

class Material;

// A body that can be posed. Its bones are objects below it, by their names, and so are the parts that it wears: those
// that are active are drawn as one mesh, with one material.
class Rig : public WorldPart {
public:
    Shared<Material> material;
    bool castsShadow = true;

    void Build(Shared<Skeleton> skeleton);  // once
    const Skeleton& skeleton() const { return *skeleton_; }
    void Apply(const Pose& pose);  // the first bone is left alone: it has the body's size

    // A hidden object that stands for that mesh. Its colours are multiplied by the dye.
    SceneObject& AddPart(std::string name, Shared<Mesh> mesh, Color dye);
    Shared<Mesh> MeshOf(const SceneObject& part) const;

    void AddTo(RenderScene& scene) override;

private:
    struct Part {
        Ref<SceneObject> object;
        Shared<Mesh> mesh;
        Color dye;
        bool isJoined = false;
    };

    bool HasChangedParts();
    void JoinParts();

    Shared<Skeleton> skeleton_;
    std::vector<Ref<SceneObject>> bones;
    std::vector<Vec3> rest;  // of each bone, in the body's space
    std::vector<Mat4> skinning;
    std::vector<Part> parts;
    Mesh joined;

    FIELDS(WorldPart)
};
