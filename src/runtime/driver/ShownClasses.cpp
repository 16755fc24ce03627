#include "runtime/driver/ShownClasses.h"

#include <cstdlib>
#include <fstream>
#include <set>

#include "runtime/base/Clock.h"
#include "runtime/driver/App.h"
#include "runtime/object/Component.h"
#include "runtime/object/Stage.h"

namespace {
void NoteBelow(const SceneObject& object, std::ofstream& file) {
    static std::set<const Type*> known;
    if (!object.isShown()) return;
    for (auto& component : object.components())
        if (known.insert(&component->type()).second) file << component->type().name << std::endl;
    for (auto& child : object.children()) NoteBelow(*child, file);
}
}  // namespace

void ShownClasses::Note() {
    static const char* path = std::getenv("REXBALL_SHOWN");
    constexpr int looks = 10;  // a look every so many frames
    if (!path || Clock::FrameCount() % looks) return;
    if (App::options().scene != Options().scene) return;  // a gallery: no player comes there
    static std::ofstream file(path, std::ios::app);
    NoteBelow(Stage::Kept(), file);
    NoteBelow(Stage::Scene(), file);
}
