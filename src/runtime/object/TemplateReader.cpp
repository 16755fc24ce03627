#include "runtime/object/TemplateReader.h"

#include <charconv>

#include "runtime/asset/Assets.h"
#include "runtime/object/Clone.h"
#include "runtime/object/Event.h"
#include "runtime/object/FieldKinds.h"
#include "runtime/object/SceneObject.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Theme.h"

namespace {
std::string_view Trim(std::string_view text) {
    while (!text.empty() && std::isspace(uint8_t(text.front()))) text.remove_prefix(1);
    while (!text.empty() && std::isspace(uint8_t(text.back()))) text.remove_suffix(1);
    return text;
}

// Takes the part before the separator off the text.
std::string_view TakePart(std::string_view& text, char separator) {
    size_t end = std::min(text.find(separator), text.size());
    std::string_view part = text.substr(0, end);
    text.remove_prefix(std::min(end + 1, text.size()));
    return part;
}

int LevelOf(const SceneObject& object) { return object.parent() ? LevelOf(*object.parent()) + 1 : 1; }

std::string Quoted(std::string_view text) { return "'" + std::string(text) + "'"; }
}  // namespace

TemplateReader::TemplateReader(Template& result, std::string_view path, std::string_view xml)
    : result(result), path(path), xml(xml) {
    pugi::xml_document document;
    auto parsed = document.load_buffer(xml.data(), xml.size());
    if (!parsed)
        Problem(parsed.offset, parsed.description());
    else
        try {
            result.root_ = ReadNode(document.document_element(), nullptr, true);
        } catch (const std::exception& error) {
            Problem(0, error.what());
        }
}

void TemplateReader::Problem(const pugi::xml_node& node, const std::string& text) {
    Problem(node.offset_debug(), text);
}

// The place is one in the text as UTF-8: with another encoding it may lie beyond its end.
void TemplateReader::Problem(ptrdiff_t place, const std::string& text) {
    auto before = xml.substr(0, size_t(std::clamp<ptrdiff_t>(place, 0, ptrdiff_t(xml.size()))));
    auto line = 1 + std::ranges::count(before, '\n');
    result.problems_.push_back(path + ".xml:" + std::to_string(line) + ": " + text);
}

// A tag names a component class or another template; Node and Place are plain objects. A widget that is named as its
// class is meant everywhere but at a template's root.
std::unique_ptr<SceneObject> TemplateReader::MakeObject(const pugi::xml_node& node, Component*& main) {
    std::string_view tag = node.name();
    main = nullptr;
    if (tag == "Node" || tag == "Place") return std::make_unique<SceneObject>(std::string(tag));
    const bool isRoot = node.parent().type() == pugi::node_document;
    const bool isWidget = !isRoot && Assets::Find("templates/widgets/" + std::string(tag) + ".xml");
    if (const Type* type = isWidget ? nullptr : Types::Find(tag)) {
        auto object = std::make_unique<SceneObject>(std::string(tag));
        main = &object->AddSleeping(*type);
        return object;
    }
    if (auto part = Template::Load("widgets/" + std::string(tag))) {
        auto object = CloneTree(part->root());
        // What others set is the part's own component, not its place.
        for (auto& component : object->components())
            if (component.get() != object->rect() && !main) main = component.get();
        return object;
    }
    Problem(node, "there is no component or widget " + Quoted(tag));
    return std::make_unique<SceneObject>(std::string(tag));
}

void TemplateReader::Count(const SceneObject& object, int level) {
    constexpr int mostObjects = 20'000, mostLevels = 100;
    if (++objects > mostObjects) throw Error("it has too many objects");
    if (level > mostLevels) throw Error("its objects stand too deep in each other");
    for (auto& child : object.children()) Count(*child, level + 1);
}

std::unique_ptr<SceneObject> TemplateReader::ReadNode(const pugi::xml_node& node, SceneObject* parent, bool onScreen) {
    Component* main;
    auto made = MakeObject(node, main);
    if (std::string_view(node.name()) == "Place" || std::string_view(node.attribute("space").value()) == "world")
        onScreen = false;
    if (main && main->type().Is(Canvas::StaticType())) onScreen = true;
    if (onScreen && !made->rect()) made->AddSleeping(LayoutRect::StaticType());

    std::vector<std::pair<pugi::xml_node, Component*>> added;
    for (pugi::xml_node child : node.children("add")) {
        const Type* type = Types::Find(child.attribute("class").value());
        if (type)
            added.emplace_back(child, &made->AddSleeping(*type));
        else
            Problem(child, "there is no component " + Quoted(child.attribute("class").value()));
    }
    // Fields and operations are looked for above, so the node takes its place first.
    SceneObject& object = parent ? parent->Adopt(std::move(made)) : *made;
    Count(object, LevelOf(object));
    ReadAttributes(node, object, main);
    for (auto& [child, component] : added) ReadAttributes(child, object, component);
    PutIntoFields(node, object, object.parent(), node.attribute("field").value());
    // What is written into a widget goes where it has room for it.
    Ref<SceneObject> room = object.FindBelow("Content");
    for (pugi::xml_node child : node.children())
        if (child.type() == pugi::node_element && std::string_view(child.name()) != "add")
            ReadNode(child, room ? room.get() : &object, onScreen);
    return made;
}

void TemplateReader::ReadAttributes(const pugi::xml_node& node, SceneObject& object, Component* main) {
    if (auto style = node.attribute("style")) {
        std::string_view kind = main ? std::string_view(main->type().name) : "Node";
        const Theme::Style* found = Theme::FindStyle(kind, style.value());
        // A class takes the styles of those it derives from.
        for (const Type* base = main ? main->type().base : nullptr; base && !found; base = base->base)
            found = Theme::FindStyle(base->name, style.value());
        if (!found)
            Problem(node, "the theme has no style " + Quoted(style.value()) + " for " + std::string(kind));
        else
            for (auto& [name, value] : found->attributes) ReadAttribute(node, object, main, name, value);
    }
    for (pugi::xml_attribute attribute : node.attributes())
        ReadAttribute(node, object, main, attribute.name(), attribute.value());
}

// What every object has, whatever its components.
bool TemplateReader::ReadOwn(SceneObject& object, std::string_view name, std::string_view value) {
    if (name == "name") {
        object.name = value;
        return true;
    }
    if (name == "active") return FieldText::Read(object.active_, value);
    if (name == "layer") return FieldText::Read(object.layer, value);
    if (name == "place") return FieldText::Read(object.position_, value);
    if (name == "scale") {
        float all = 1;
        return FieldText::Read(all, value) ? (object.scale_ = Vec3(all), true) : FieldText::Read(object.scale_, value);
    }
    if (name == "turn") {
        Vec3 degrees{0};
        float around = 0;
        bool fine = FieldText::Read(around, value) ? (degrees.z = around, true) : FieldText::Read(degrees, value);
        object.rotation_ = Quat(glm::radians(degrees));
        return fine;
    }
    return object.rect() && object.rect()->ReadAttribute(name, value);
}

void TemplateReader::ReadAttribute(const pugi::xml_node& node, SceneObject& object, Component* main,
                                   std::string_view name, std::string_view value) {
    for (std::string_view read : {"style", "field", "in", "class", "space"})
        if (name == read) return;
    if (name.ends_with(".field")) return PutPartIntoField(node, object, name.substr(0, name.rfind('.')), value);
    // An added component's attributes are its own, whatever the node's place has.
    bool isOwn = !name.starts_with("this.") && std::string_view(node.name()) != "add";
    if (name.starts_with("this.")) name.remove_prefix(5);
    Spot spot = main ? Find(*main, name) : Spot();
    if (isOwn && ReadOwn(object, name, value)) return;
    if (!spot.kind) spot = FindInParts(object, name);
    if (!spot.kind)
        return Problem(node,
                       std::string(node.name()) + " has no " + Quoted(name) + ", or it can't be " + Quoted(value));
    if (spot.kind->event(spot.field)) return WireEvent(node, object, *spot.owner, spot, value);
    if (!spot.kind->Read(spot.field, value))
        Problem(node, Quoted(value) + " is no " + std::string(spot.kind->name()) + " for " + std::string(name));
}

// "title.text": a field of a part that the widget has under that name.
TemplateReader::Spot TemplateReader::FindInParts(const SceneObject& object, std::string_view path) const {
    Ref<SceneObject> part = object.FindBelow(TakePart(path, '.'));
    if (!part) return {};
    for (auto& component : part->components())
        if (Spot spot = Find(*component, path); spot.kind) return spot;
    return {};
}

TemplateReader::Spot TemplateReader::Find(Component& owner, std::string_view path) const {
    const Type* type = &owner.type();
    void* holder = &owner;
    Spot spot;
    while (!path.empty()) {
        std::string_view part = TakePart(path, '.');
        size_t index = 0;
        auto number = std::from_chars(part.data(), part.data() + part.size(), index);
        if (number.ec == std::errc() && number.ptr == part.data() + part.size()) {
            if (!spot.kind || !spot.kind->elementKind()) return {};
            spot = {spot.kind->Element(spot.field, index), spot.kind->elementKind(), spot.owner};
            if (!spot.field) return {};
        } else {
            const Field* field = type ? type->FindField(part) : nullptr;
            if (!field) return {};
            spot = {field->In(holder), field->kind, spot.owner ? spot.owner : &owner};
        }
        // Where the path may go on from here.
        holder = spot.field;
        type = spot.kind->recordType();
        if (Component* target = spot.kind->Target(spot.field)) {
            holder = spot.owner = target;
            type = &target->type();
        }
    }
    return spot;
}

void TemplateReader::PutIntoFields(const pugi::xml_node& node, SceneObject& object, SceneObject* from,
                                   std::string_view wanted) {
    while (!wanted.empty()) PutIntoField(node, object, from, std::string(Trim(TakePart(wanted, ';'))));
}

// The nearest component from there up that has the field takes the object, or the component of it that fits. A list
// takes one after another.
void TemplateReader::PutIntoField(const pugi::xml_node& node, SceneObject& object, SceneObject* from,
                                  std::string wanted) {
    for (pugi::xml_node at = node; at; at = at.parent())
        if (auto in = at.attribute("in")) {
            wanted = std::string(in.value()) + "." + wanted;
            break;
        }
    for (SceneObject* above = from; above; above = above->parent())
        for (auto& component : above->components()) {
            Spot spot = Find(*component, wanted);
            if (!spot.kind) continue;
            if (spot.kind->elementKind())
                spot = Find(*component, wanted + "." + std::to_string(lengths[{component.get(), wanted}]++));
            if (!spot.kind || !spot.kind->Point(spot.field, object))
                Problem(node, "the field " + Quoted(wanted) + " of " + component->type().name + " is of another class");
            return;
        }
    Problem(node, "nothing above has a field " + Quoted(wanted));
}

// title.field="text_Title": the part of a widget under that name.
void TemplateReader::PutPartIntoField(const pugi::xml_node& node, SceneObject& object, std::string_view part,
                                      std::string_view wanted) {
    if (auto found = object.FindBelow(part))
        PutIntoFields(node, *found, object.parent(), wanted);
    else
        Problem(node, std::string(node.name()) + " has no part " + Quoted(part));
}

bool TemplateReader::FindOperation(SceneObject& object, Component& owner, std::string_view name, Wire& wire) const {
    auto take = [&](Component& component) {
        wire.method = component.type().FindMethod(name);
        if (wire.method) wire.owner = &component;
        return wire.method != nullptr;
    };
    if (name.starts_with("this.")) {
        name.remove_prefix(5);
        return take(owner);
    }
    // Never the event's owner: a frame whose onClose means its screen's OnClose would call itself for ever.
    for (SceneObject* at = &object; at; at = at->parent())
        for (auto& component : at->components())
            if (component.get() != &owner && take(*component)) return true;
    return false;
}

void TemplateReader::WireEvent(const pugi::xml_node& node, SceneObject& object, Component& owner, Spot event,
                               std::string_view operations) {
    while (!Trim(operations).empty()) {
        std::string_view name = Trim(TakePart(operations, ';')), argument;
        bool hasArgument = name.ends_with(')');
        if (hasArgument) {
            argument = name;
            name = TakePart(argument, '(');
            argument.remove_suffix(1);
        }
        Wire wire;
        if (!FindOperation(object, owner, name, wire)) {
            Problem(node, "nothing here or above has an operation " + Quoted(name));
            continue;
        }
        const FieldKind* takes = wire.method->argument;
        if (hasArgument && takes) {
            wire.argument = wire.method->makeArgument();
            bool fits = argument == "this" ? takes->Point(wire.argument.get(), object)
                                           : takes->Read(wire.argument.get(), argument);
            if (!fits) Problem(node, Quoted(argument) + " is no argument for " + std::string(name));
        } else if (hasArgument != bool(takes) && (hasArgument || event.kind->eventValue() != takes)) {
            Problem(node, std::string(name) + (takes ? " needs an argument" : " takes no argument"));
            continue;
        }
        event.kind->event(event.field)->AddWire(std::move(wire));
    }
}
