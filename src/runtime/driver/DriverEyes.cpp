// What a walk sees on the screen.
#include <cstdlib>
#include <filesystem>
#include <iostream>
#include <sstream>

#include "runtime/base/Error.h"
#include "runtime/base/Format.h"
#include "runtime/driver/App.h"
#include "runtime/driver/Driver.h"
#include "runtime/object/Stage.h"
#include "runtime/text/TextTag.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/ShowsText.h"

namespace {
template <class F>
void EachVisible(const SceneObject& from, int depth, F&& visit) {
    if (!from.isShown()) return;
    visit(from, depth);
    for (auto& child : from.children()) EachVisible(*child, depth + 1, visit);
}

std::string TextOf(const SceneObject& object) {
    auto text = object.Get<ShowsText>();
    return text ? text->ShownText() : "";
}

// As a player reads it: "<b>Ball</b> four" is "Ball four".
std::string WithoutTags(std::string text) {
    std::vector<TextTag> tags;
    TextTag::FindAll(text, tags);
    for (auto tag = tags.rbegin(); tag != tags.rend(); ++tag)
        if (tag->paired) text.erase(tag->start, tag->end - tag->start);
    return text;
}

// A walk asks everything on the screen for its name, each frame.
bool IsNamed(const SceneObject& object, std::string_view name) {
    const std::string_view own = object.name;
    return own.starts_with(name) && (own.size() == name.size() || own.substr(name.size()) == "(Clone)");
}

// "Popup/button_Ok" fits every button_Ok that has a Popup somewhere above it.
bool FitsPath(const SceneObject& object, std::string_view path) {
    size_t slash = path.rfind('/');
    std::string_view name = slash == path.npos ? path : path.substr(slash + 1);
    if (!IsNamed(object, name)) return false;
    if (slash == path.npos) return true;
    for (const SceneObject* above = object.parent(); above; above = above->parent())
        if (FitsPath(*above, path.substr(0, slash))) return true;
    return false;
}

// REXBALL_SIZES="1920x1080 1024x768": what else each picture is taken in. tools/sheets asks for it.
const std::vector<IntPair>& OtherSizes() {
    static const std::vector<IntPair> sizes = [] {
        std::vector<IntPair> read;
        const char* wanted = std::getenv("REXBALL_SIZES");
        std::istringstream in(wanted ? wanted : "");
        char times;
        for (IntPair size; in >> size.x >> times >> size.y;) read.push_back(size);
        return read;
    }();
    return sizes;
}

std::string NameIn(IntPair size, const std::string& path) {
    const std::filesystem::path picture = path;
    return picture.parent_path() / Format("{0}@{1}x{2}.png", picture.stem().string(), size.x, size.y);
}
}  // namespace

Ref<SceneObject> Driver::FindVisible(std::string_view path) {
    Ref<SceneObject> found;
    auto look = [&](const SceneObject& object, int) {
        // Of several the last one lies on top.
        if (FitsPath(object, path)) found = const_cast<SceneObject*>(&object);
    };
    EachVisible(Stage::Scene(), 0, look);
    EachVisible(Stage::Kept(), 0, look);
    return found;
}

bool Driver::IsTextVisible(const std::string& wanted) {
    bool found = false;
    auto look = [&](const SceneObject& object, int) {
        found = found || WithoutTags(TextOf(object)).find(wanted) != std::string::npos;
    };
    EachVisible(Stage::Kept(), 0, look);
    EachVisible(Stage::Scene(), 0, look);
    return found;
}

std::string Driver::Dump() {
    std::string text;
    auto write = [&](const SceneObject& object, int depth) {
        text += std::string(size_t(depth) * 2, ' ') + object.name;
        if (auto shown = TextOf(object); !shown.empty()) text += ": \"" + shown + "\"";
        text += '\n';
    };
    EachVisible(Stage::Kept(), 0, write);
    EachVisible(Stage::Scene(), 0, write);
    return text;
}

Driver::Outcome Driver::Wait(const Command& command) {
    if (command.words.empty()) throw Error("wait for what?");
    const std::string& name = command.words[0];
    return WaitFor(Stage::SceneName() == name || FindVisible(name), PatienceOf(command), "it didn't come");
}

Driver::Outcome Driver::Expect(const Command& command) {
    return WaitFor(IsTextVisible(command.word(0)), PatienceOf(command), "that text is nowhere");
}

Driver::Outcome Driver::ExpectAbsent(const Command& command) {
    return WaitFor(!IsTextVisible(command.word(0)), PatienceOf(command), "that text is still there");
}

Driver::Outcome Driver::ExpectGone(const Command& command) {
    return WaitFor(!FindVisible(command.word(0)), PatienceOf(command), "it is still there");
}

Driver::Outcome Driver::ExpectEnd(const Command&) { return WaitFor(false, patience, "the game goes on"); }

// In the size of the screen, and then in each of the others: a frame after the change all has found its place.
Driver::Outcome Driver::Shoot(const Command& command) {
    static IntPair usual;
    const std::string& path = command.word(0);
    const auto& others = OtherSizes();
    const size_t taken = phase++;
    if (taken > others.size()) return Outcome::Done;
    if (taken == 0) usual = Screen::size();
    App::SavePicture(taken == 0 ? path : NameIn(Screen::size(), path));
    if (others.empty()) return Outcome::Done;
    Screen::Resize(taken == others.size() ? usual : others[taken]);
    return Outcome::Again;
}

Driver::Outcome Driver::PrintDump(const Command&) {
    std::cout << Dump() << std::flush;
    return Outcome::Done;
}
