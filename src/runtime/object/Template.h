#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "runtime/object/Shared.h"

class SceneObject;

// A tree of objects as content/templates describes it: read once into objects that sleep, then cloned.
// docs/screens.md tells how they are written.
class Template {
public:
    // Kept once read; none when there is no such template.
    static Shared<Template> Load(std::string_view path);
    static Shared<Template> FromText(std::string_view path, std::string_view xml);

    SceneObject& root() const { return *root_; }
    // What is wrong in it, a line each; the rest of the template works all the same.
    const std::vector<std::string>& problems() const { return problems_; }

    Template();
    ~Template();

private:
    friend class TemplateReader;
    std::unique_ptr<SceneObject> root_;
    std::vector<std::string> problems_;
};
