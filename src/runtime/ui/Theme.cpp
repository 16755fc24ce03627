#include "runtime/ui/Theme.h"

#include <map>
#include <pugixml.hpp>

#include "runtime/asset/Assets.h"
#include "runtime/base/Log.h"

namespace {
struct Content {
    std::vector<std::pair<std::string, Color>> colors;
    std::map<std::string, Theme::Style, std::less<>> styles;  // "Text body"

    Content() {
        auto xml = Assets::Read("theme.xml");
        pugi::xml_document document;
        if (!xml || !document.load_buffer(xml->data(), xml->size())) {
            Log::Error("the theme (theme.xml) is missing or can't be read");
            return;
        }
        for (pugi::xml_node node : document.document_element().children())
            if (std::string_view(node.name()) == "color")
                AddColor(node);
            else
                AddStyle(node);
    }

    void AddColor(const pugi::xml_node& node) {
        auto color = Color::Parse(node.attribute("value").value());
        if (color)
            colors.emplace_back(node.attribute("name").value(), *color);
        else
            Log::Error(std::string("theme.xml: the colour ") + node.attribute("name").value() + " is none");
    }

    // <Text style="title" base="body" fontSize="34"/>: a style starts from another one.
    void AddStyle(const pugi::xml_node& node) {
        std::string component = node.name();
        Theme::Style style;
        if (auto base = node.attribute("base")) {
            auto found = styles.find(component + " " + base.value());
            if (found != styles.end())
                style = found->second;
            else
                Log::Error("theme.xml: " + component + " has no style " + base.value() + " before this line");
        }
        for (pugi::xml_attribute attribute : node.attributes()) {
            std::string_view name = attribute.name();
            if (name != "style" && name != "base") style.attributes.emplace_back(name, attribute.value());
        }
        styles[component + " " + node.attribute("style").value()] = std::move(style);
    }
};

const Content& LoadedTheme() {
    static auto* content = new Content;
    return *content;
}
}  // namespace

std::optional<Color> Theme::FindColor(std::string_view name) {
    for (auto& [known, color] : LoadedTheme().colors)
        if (known == name) return color;
    return {};
}

const Theme::Style* Theme::FindStyle(std::string_view component, std::string_view name) {
    auto& styles = LoadedTheme().styles;
    auto found = styles.find(std::string(component) + " " + std::string(name));
    return found == styles.end() ? nullptr : &found->second;
}
