#include "runtime/draw/Mesh.h"

#include "runtime/draw/DeadHandles.h"

Mesh::~Mesh() {
    if (!array) return;
    DeadHandles::Inst().arrays.push_back(array);
    for (uint32_t buffer : buffers) DeadHandles::Inst().buffers.push_back(buffer);
}

void Mesh::Changed() {
    changed = true;
    radius = 0;
    if (vertices.empty()) return;
    Vec3 min = vertices[0].position, max = min;
    for (auto& vertex : vertices) {
        min = glm::min(min, vertex.position);
        max = glm::max(max, vertex.position);
    }
    center = (min + max) * 0.5f;
    for (auto& vertex : vertices) radius = std::max(radius, glm::distance(center, vertex.position));
}
