#include "runtime/draw/PageChanges.h"

#include <bit>
#include <cstring>

#include "runtime/draw/DrawList.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/Texture.h"

namespace {
constexpr int fieldSize = 32;     // pixels each way
constexpr size_t mostBoxes = 16;  // each of them looks through the whole page

uint64_t Mixed(uint64_t look, uint64_t more) { return std::rotl((look ^ more) * 0x9E3779B97F4A7C15, 29); }

template <size_t bytes>
uint64_t Mixed(uint64_t look, const void* from) {
    uint64_t words[(bytes + 7) / 8] = {};
    std::memcpy(words, from, bytes);
    for (uint64_t word : words) look = Mixed(look, word);
    return look;
}

// Whether the card is yet to take pixels of it.
bool HasNewPixels(const Texture& texture) { return !texture.handle || texture.changedTop != texture.changedBottom; }

bool ShowsNewPixels(const Texture& texture, const DrawVertex* corners) {
    if (!HasNewPixels(texture)) return false;
    if (!texture.handle || texture.mipmaps || texture.repeats) return true;
    const float a = corners[0].uv.y * float(texture.height), b = corners[2].uv.y * float(texture.height);
    return std::max(a, b) + 1 > float(texture.changedTop) && std::min(a, b) - 1 < float(texture.changedBottom);
}

bool MovesByItself(const Material& material) {
    return material.shader()->showsTime || std::ranges::any_of(material.values(), [](const Material::Value& value) {
               return value.texture && HasNewPixels(*value.texture);
           });
}

uint64_t LookOf(const Material& material) {
    uint64_t look = std::bit_cast<uint64_t>(&material);
    for (const Material::Value& value : material.values())
        look = Mixed(Mixed<sizeof value.vector>(look, &value.vector), std::bit_cast<uint64_t>(value.texture.get()));
    return look;
}
}  // namespace

const std::vector<Box>& PageChanges::Find(const DrawList& page, IntPair newSize,
                                         std::span<const Texture* const> repainted) {
    boxes.clear();
    const bool isNew = newSize != size;
    size = newSize;
    fields = (size + fieldSize - 1) / fieldSize;
    std::swap(looks, formerLooks);
    looks.assign(size_t(fields.x * fields.y), 0);
    changed.assign(looks.size(), 0);
    Look(page, repainted);
    if (isNew) {
        boxes.push_back({Vec2(0), Vec2(size)});
        return boxes;
    }
    Collect([&](size_t field) { return changed[field] || looks[field] != formerLooks[field]; });
    if (boxes.size() <= mostBoxes) return boxes;
    for (const Box& box : boxes) boxes[0] = {glm::min(boxes[0].min, box.min), glm::max(boxes[0].max, box.max)};
    boxes.resize(1);
    return boxes;
}

const std::vector<Box>& PageChanges::Covered() {
    boxes.clear();
    Collect([&](size_t field) { return looks[field] != 0; });
    return boxes;
}

void PageChanges::Look(const DrawList& page, std::span<const Texture* const> repainted) {
    constexpr size_t seen = offsetof(DrawVertex, slot);  // that one tells where the batch has the texture
    for (const DrawList::Batch& batch : page.batches) {
        const uint64_t common = Mixed<sizeof(Box)>(batch.material ? LookOf(*batch.material) : 0, &batch.clip);
        const bool moves = batch.material && MovesByItself(*batch.material);
        const DrawVertex* corners = &page.vertices[size_t(batch.firstQuad) * 4];
        for (uint32_t i = 0; i < batch.quads; ++i, corners += 4) {
            const Texture* texture = corners->slot == DrawVertex::box ? nullptr : batch.textures[corners->slot];
            Box reach{corners->position, corners->position};
            uint64_t look = Mixed(common, std::bit_cast<uint64_t>(texture));
            for (int corner = 0; corner < 4; ++corner) {
                look = Mixed<seen>(look, &corners[corner]);
                reach.min = glm::min(reach.min, corners[corner].position);
                reach.max = glm::max(reach.max, corners[corner].position);
            }
            const bool isRepainted = std::ranges::find(repainted, texture) != repainted.end();
            Lay(reach.inside(batch.clip), look,
                moves || isRepainted || (texture && ShowsNewPixels(*texture, corners)));
        }
    }
}

void PageChanges::Lay(const Box& onto, uint64_t look, bool isNew) {
    if (onto.empty()) return;
    const IntPair first = glm::max(IntPair(glm::floor(onto.min)) / fieldSize, IntPair(0));
    const IntPair last = glm::min(IntPair(glm::ceil(onto.max)) / fieldSize, fields - 1);
    for (int y = first.y; y <= last.y; ++y)
        for (int x = first.x; x <= last.x; ++x) {
            const size_t field = size_t(y * fields.x + x);
            looks[field] = Mixed(looks[field], look);
            changed[field] |= char(isNew);
        }
}

// Runs of fields; those of the same width above each other are one box.
void PageChanges::Collect(const std::function<bool(size_t)>& isWanted) {
    auto add = [&](const Box& run) {
        for (Box& box : boxes)
            if (box.max.y == run.min.y && box.min.x == run.min.x && box.max.x == run.max.x) {
                box.max.y = run.max.y;
                return;
            }
        boxes.push_back(run);
    };
    for (int y = 0; y < fields.y; ++y)
        for (int x = 0; x < fields.x; ++x) {
            const int from = x;
            while (x < fields.x && isWanted(size_t(y * fields.x + x))) ++x;
            if (x > from) add({Vec2(from, y) * float(fieldSize), Vec2(x, y + 1) * float(fieldSize)});
        }
}
