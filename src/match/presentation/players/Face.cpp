#include "match/presentation/players/Face.h"

#include "engine/core/Geometry.h"
#include "runtime/draw/Material.h"

void Face::Advance(Material& face, float mood, float seconds) {
    constexpr float betweenBlinks = 3.7f, blinkTime = 0.17f, moodTime = 0.25f, unnoticed = 0.01f;
    sinceBlink = std::fmod(sinceBlink + seconds, betweenBlinks);
    float closed = sinceBlink < blinkTime ? std::sin(glm::pi<float>() * sinceBlink / blinkTime) : 0;
    if (closed != lids) face.SetFloat("_Lids", lids = closed);
    if (std::abs(mood - mood_) > unnoticed)
        face.SetFloat("_Mood", mood_ += (mood - mood_) * (1 - std::exp(-seconds / moodTime)));
}
