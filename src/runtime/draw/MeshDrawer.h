#pragma once
#include <vector>

#include "runtime/draw/Pipeline.h"
#include "runtime/draw/RenderScene.h"

// Draws the things of a scene that a box can see, same meshes together.
class MeshDrawer {
public:
    // One way to draw meshes, for rigid and for skinned ones.
    struct Pipelines {
        Pipeline rigid, skinned;
        Pipelines(const std::string& name, const std::string& defines, const std::string& fragment,
                  const std::vector<std::string>& samplers);
    };

    explicit MeshDrawer(TextureUnits& textures);
    ~MeshDrawer();

    // What stands in the box that `toBox` makes -1 … 1 of. Shadows have no transparent things, and reach the box from
    // outside, too. What is small in a picture of that many rows is drawn coarsely.
    void Gather(const RenderScene& scene, const Mat4& toBox, uint32_t layers, int rows);
    bool GatherShadows(const RenderScene& scene, const Mat4& toBox, const Mat4& toScreen);  // whether there are any
    void Draw(Pipelines& pipelines, bool transparentOnes, uint32_t extras = 0);
    // Where a pipeline has lightmaps: their colour, and then their way.
    static constexpr uint32_t bakedUnit = 2;
    static inline int64_t drawCalls = 0;  // of all pictures so far

private:
    struct Seen {
        const RenderScene::Thing* thing;
        const Mesh* mesh;
        bool isTransparent, isShaded;  // isShaded: the shadows of others fall on it
        float depth;
    };
    struct Batch {
        const Mesh* mesh;
        const Material* material;
        const Lightmap* baked;
        bool isTransparent, isShaded;
        std::span<const Mat4> bones;
        uint32_t buffer;  // holds the copies
        size_t first, count;
        float depth;  // of the nearest
    };

    void Look(const RenderScene& scene, const Mat4& toBox, uint32_t layers, float coarseBelow);
    bool MeetsShade(Vec3 center, float radius);
    void AddBatches();
    void SortByDepth();
    uint32_t OwnExtras(const Batch& batch, uint32_t extras);
    void AddCrowds(const RenderScene& scene, const Mat4& toBox);
    static void Take(const Mesh& mesh);
    static void Take(const Crowd& crowd);

    TextureUnits& textures;
    uint32_t buffer = 0;
    bool drawsShadows = false;
    Mat4 toPicture{1};  // while it looks for shadows
    Mat4 toShadowBox{1};
    Box shade;  // where in that box, from -1 to 1, there are shadows
    std::vector<Seen> seen;
    std::vector<Crowd::Copy> copies;
    std::vector<Batch> batches;
};
