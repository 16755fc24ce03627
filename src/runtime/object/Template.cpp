#include "runtime/object/Template.h"

#include <map>

#include "runtime/asset/Assets.h"
#include "runtime/base/Log.h"
#include "runtime/object/SceneObject.h"
#include "runtime/object/TemplateReader.h"

Template::Template() = default;
Template::~Template() = default;

Shared<Template> Template::FromText(std::string_view path, std::string_view xml) {
    auto result = MakeShared<Template>();
    TemplateReader reader(*result, path, xml);
    for (const std::string& problem : result->problems_) Log::Error(problem);
    return result->root_ ? result : Shared<Template>();
}

Shared<Template> Template::Load(std::string_view path) {
    static auto* loaded = new std::map<std::string, Shared<Template>, std::less<>>;
    if (auto found = loaded->find(path); found != loaded->end()) return found->second;
    constexpr int mostInEachOther = 20;
    static int beingRead = 0;
    auto xml = Assets::Read("templates/" + std::string(path) + ".xml");
    // One that holds itself finds nothing there, so that it ends.
    auto& result = loaded->emplace(path, Shared<Template>()).first->second;
    if (!xml || beingRead == mostInEachOther) return {};
    ++beingRead;
    result = FromText(path, *xml);
    --beingRead;
    return result;
}
