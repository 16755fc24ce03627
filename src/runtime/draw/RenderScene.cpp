#include "runtime/draw/RenderScene.h"

#include <glm/gtc/matrix_transform.hpp>

#include "runtime/draw/DeadHandles.h"

Crowd::~Crowd() {
    if (buffer) DeadHandles::Inst().buffers.push_back(buffer);
}

void Crowd::Add(const Mat4& place, Color color) {
    Mat4 rows = glm::transpose(place);
    Add({{rows[0], rows[1], rows[2]}, color.Packed()});
}

void Crowd::Add(const Copy& copy) {
    copies_.push_back(copy);
    changed = true;
}

void Crowd::Clear() {
    copies_.clear();
    changed = true;
}

bool ReachesBox(const Mat4& toBox, Vec3 center, float radius, bool alsoBefore) {
    Mat4 rows = glm::transpose(toBox);
    auto outside = [&](Vec4 plane) { return glm::dot(plane, Vec4(center, 1)) < -radius * glm::length(Vec3(plane)); };
    for (int axis = 0; axis < 3; ++axis)
        if (outside(rows[3] - rows[axis]) || (!(alsoBefore && axis == 2) && outside(rows[3] + rows[axis])))
            return false;
    return true;
}

Quat View::Towards(Vec3 way) {
    Vec3 ahead = glm::normalize(way);
    Vec3 up = std::abs(ahead.y) < 0.999f ? Vec3(0, 1, 0) : Vec3(0, 0, 1);
    Vec3 right = glm::normalize(glm::cross(up, ahead));
    return glm::quat_cast(glm::mat3(right, glm::cross(ahead, right), ahead));
}

Mat4 View::ToView() const { return glm::translate(glm::mat4_cast(glm::conjugate(turn)), -at); }

Mat4 View::ToScreen(float aspect) const {
    return glm::perspectiveLH_NO(glm::radians(fieldOfView), aspect, near, far) * ToView();
}
