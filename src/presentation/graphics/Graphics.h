#pragma once
#include "runtime/object/Ref.h"

// The light of a match, of menus and of everything between. A scene's EnvSetting says when it changes, and the setters
// on its objects have tables of what it is then, for each graphics quality, weather and time.
namespace Graphics {
struct EnvSetting;

inline constexpr const char* tag = "[M.GRPC]";

Ref<EnvSetting> setting();  // the scene's
int quality();              // 0 is the best
int weather();
int period();

void Register(EnvSetting& obj);
void Remove(const EnvSetting& obj);  // another one stays

void Search();
// To a step of the setting, in some seconds; below 0 in the time the step asks for itself.
void Change(int step, float chgTime, bool force);
// Seen from the next change on.
void SetQuality(int v);
void SetWeather(int v);

enum class shaderQuality { Low = 100, Medium = 200, High = 250 };
void SetShaderQuality(shaderQuality sq);
}  // namespace Graphics
