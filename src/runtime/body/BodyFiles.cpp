#include "runtime/asset/Assets.h"
#include "runtime/body/Bytes.h"
#include "runtime/body/MotionClip.h"

namespace {
std::shared_ptr<Mesh> ReadForm(Bytes& bytes) {
    auto mesh = std::make_shared<Mesh>();
    auto [vertexCount, indexCount] = bytes.Read<std::array<uint32_t, 2>>();
    mesh->vertices = bytes.Read<MeshVertex>(vertexCount);
    mesh->indices = bytes.Read<uint32_t>(indexCount);
    if (std::ranges::any_of(mesh->indices, [&](uint32_t index) { return index >= mesh->vertices.size(); }))
        throw Error("a triangle names a corner that isn't there");
    mesh->Changed();
    return mesh;
}

// A mesh as it is seen from near, then from afar.
std::shared_ptr<void> LoadMesh(std::string_view path) {
    auto file = Assets::Read(std::string(path) + ".mesh");
    if (!file) return {};
    Bytes bytes(*file, "RXM1");
    auto mesh = ReadForm(bytes);
    mesh->coarse = ReadForm(bytes);
    return mesh;
}

template <class T>
std::shared_ptr<void> LoadWhole(std::string_view path, const char* ending) {
    auto file = Assets::Read(std::string(path) + ending);
    return file ? std::make_shared<T>(*file) : nullptr;
}

const bool areBodyFilesKnown = [] {
    Assets::RegisterLoader(typeid(Mesh), LoadMesh);
    Assets::RegisterLoader(typeid(Skeleton), [](std::string_view at) { return LoadWhole<Skeleton>(at, ".skeleton"); });
    Assets::RegisterLoader(typeid(MotionClip),
                           [](std::string_view at) { return LoadWhole<MotionClip>(at, ".motion"); });
    return true;
}();
}  // namespace
