/*
 * Goes down through the shown objects in each frame and writes a class the first time it turns up
 * in a scene. Each line is flushed, so a walk that dies keeps its findings.
 */
#include "runtime/driver/ShownClasses.h"

#include <cstdlib>
#include <fstream>
#include <map>
#include <set>

#include "runtime/object/Component.h"
#include "runtime/object/Stage.h"

namespace {
void NoteBelow(const SceneObject& object, std::set<const Type*>& known, std::ofstream& file) {
    // A hidden object hides all below it, so the whole branch is left out.
    if (!object.isShown()) return;
    for (auto& component : object.components())
        if (known.insert(&component->type()).second)
            file << Stage::SceneName() << ' ' << component->type().name << std::endl;
    for (auto& child : object.children()) NoteBelow(*child, known, file);
}
}  // namespace

void ShownClasses::Note() {
    static const char* path = std::getenv("REXBALL_SHOWN");
    if (!path) return;
    static std::ofstream file(path, std::ios::app);
    static std::map<std::string, std::set<const Type*>> known;  // by scene
    for (auto* from : {&Stage::Kept(), &Stage::Scene()}) NoteBelow(*from, known[Stage::SceneName()], file);
}
