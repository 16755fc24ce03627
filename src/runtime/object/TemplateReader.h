#pragma once
#include <map>
#include <pugixml.hpp>

#include "runtime/object/Template.h"
#include "runtime/object/Type.h"

struct Wire;

// Builds the objects of one template from its XML.
class TemplateReader {
public:
    TemplateReader(Template& result, std::string_view path, std::string_view xml);

private:
    // A place in a component that an attribute's path leads to: "label.string", "rows.2.icon".
    struct Spot {
        void* field = nullptr;
        const FieldKind* kind = nullptr;
        Component* owner = nullptr;
    };
    Spot Find(Component& owner, std::string_view path) const;
    Spot FindInParts(const SceneObject& object, std::string_view path) const;

    // One from a friend's machine may neither fill the memory nor go too deep for the calls that walk down a tree.
    void Count(const SceneObject& object, int level);
    std::unique_ptr<SceneObject> ReadNode(const pugi::xml_node& node, SceneObject* parent, bool onScreen);
    std::unique_ptr<SceneObject> MakeObject(const pugi::xml_node& node, Component*& main);
    void ReadAttributes(const pugi::xml_node& node, SceneObject& object, Component* main);
    void ReadAttribute(const pugi::xml_node& node, SceneObject& object, Component* main, std::string_view name,
                       std::string_view value);
    bool ReadOwn(SceneObject& object, std::string_view name, std::string_view value);
    void PutIntoFields(const pugi::xml_node& node, SceneObject& object, SceneObject* from, std::string_view wanted);
    void PutIntoField(const pugi::xml_node& node, SceneObject& object, SceneObject* from, std::string wanted);
    void PutPartIntoField(const pugi::xml_node& node, SceneObject& object, std::string_view part,
                          std::string_view wanted);
    void WireEvent(const pugi::xml_node& node, SceneObject& object, Component& owner, Spot event,
                   std::string_view operations);
    bool FindOperation(SceneObject& object, Component& owner, std::string_view name, Wire& wire) const;
    void Problem(const pugi::xml_node& node, const std::string& text);
    void Problem(ptrdiff_t place, const std::string& text);

    Template& result;
    std::string path;
    std::string_view xml;
    int objects = 0;
    std::map<std::pair<const Component*, std::string>, int> lengths;  // of lists that take nodes without a number
};
