// A build for tests doesn't optimise, and then up to two thirds of a played game's time go into the small functions of
// vectors. This file is optimised in every build, and linked first: of equal functions the linker takes the first.
#include "runtime/base/Math.h"

#define VECTOR(size, Vec)                                  \
    template struct glm::vec<size, float>;                 \
    template Vec glm::operator+(const Vec&, const Vec&);   \
    template Vec glm::operator-(const Vec&, const Vec&);   \
    template Vec glm::operator*(const Vec&, const Vec&);   \
    template Vec glm::operator*(float, const Vec&);        \
    template Vec glm::operator-(const Vec&);               \
    template bool glm::operator==(const Vec&, const Vec&); \
    template float glm::dot(const Vec&, const Vec&);       \
    template float glm::length(const Vec&);                \
    template Vec glm::normalize(const Vec&);               \
    template Vec glm::mix(const Vec&, const Vec&, float);

VECTOR(2, Vec2)
VECTOR(3, Vec3)
VECTOR(4, Vec4)

template Vec2 glm::operator*(const Vec2&, float);
template Vec3 glm::operator*(const Vec3&, float);
template Vec4 glm::operator*(const Vec4&, const float&);
template Vec2 glm::operator/(const Vec2&, float);
template Vec3 glm::operator/(const Vec3&, float);
template Vec4 glm::operator/(const Vec4&, const float&);
template Vec3 glm::cross(const Vec3&, const Vec3&);

template struct glm::detail::compute_vec4_add<float, glm::defaultp, false>;
template struct glm::detail::compute_vec4_sub<float, glm::defaultp, false>;
template struct glm::detail::compute_vec4_mul<float, glm::defaultp, false>;
template struct glm::detail::compute_vec4_div<float, glm::defaultp, false>;

template struct glm::qua<float>;
template Quat glm::operator+(const Quat&, const Quat&);
template Quat glm::operator*(const Quat&, const Quat&);
template Quat glm::operator*(const Quat&, const float&);
template Vec3 glm::operator*(const Quat&, const Vec3&);
template Quat glm::normalize(const Quat&);

template struct glm::mat<3, 3, float>;
template struct glm::mat<4, 4, float>;
template Mat4 glm::operator*(const Mat4&, const Mat4&);
template Vec4 glm::operator*(const Mat4&, const Vec4&);
template Mat4 glm::inverse(const Mat4&);
