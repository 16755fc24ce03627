#include "presentation/graphics/Graphics.h"

#include "presentation/graphics/environment/EnvSetting.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/draw/Shader.h"

namespace {
Ref<Graphics::EnvSetting> registered;
int currentQuality = 0, currentWeather = 0;

void Note(std::string_view what) {
    Log::Note(Format("{0} Models.Graphics's Setting object {1}! : Key({2}), Count({3})", Graphics::tag, what,
                     registered->cfgKey.keyStringEx(), registered->stepCount()));
}

bool HasSetting() {
    if (!registered) Log::Error(Format("{0} Models.Graphics's Setting object isn't exists.", Graphics::tag));
    return bool(registered);
}
}  // namespace

Ref<Graphics::EnvSetting> Graphics::setting() { return registered; }
int Graphics::quality() { return currentQuality; }
int Graphics::weather() { return currentWeather; }

int Graphics::period() {
    const EnvSetting::TimeStep* step = registered ? registered->stepObject() : nullptr;
    return step ? step->period : 0;
}

void Graphics::Register(EnvSetting& obj) {
    if (registered)
        Log::Warning(Format("{0} Models.Graphics's Registered Setting object exists. It is overwritten.", tag));
    registered = &obj;
    Note("register");
    obj.quality = currentQuality;
    obj.weather = currentWeather;
}

void Graphics::Remove(const EnvSetting& obj) {
    if (registered.get() != &obj) return;
    Note("remove");
    registered = nullptr;
}

void Graphics::Search() {
    if (HasSetting()) registered->Search();
}

void Graphics::Change(int step, float chgTime, bool force) {
    if (HasSetting()) registered->Apply(step, chgTime, force);
}

void Graphics::SetQuality(int v) {
    Log::Note(Format("{0} Models.Graphics's Quality setting! ({1} > {2})", tag, currentQuality, v));
    currentQuality = v;
    if (registered) registered->quality = v;
}

void Graphics::SetWeather(int v) {
    Log::Note(Format("{0} Models.Graphics's Weather setting! ({1} > {2})", tag, currentWeather, v));
    currentWeather = v;
    if (registered) registered->weather = v;
}

// A match sets it before its park is there.
void Graphics::SetShaderQuality(shaderQuality sq) {
    Shader::detail = int(sq);
    for (Shader* shader : Shader::Loaded())
        if (shader->name.find("Tavo Shader") != shader->name.npos) shader->maxDetail = int(sq);
}
