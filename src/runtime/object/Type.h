#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

class Component;
class SceneObject;
struct Twins;

// How one kind of field is read from a template, copied into a clone and shown. See FieldKinds.h.
class FieldKind {
public:
    virtual std::string_view name() const = 0;
    // Takes a value as templates write it; false when the text is none.
    virtual bool Read(void* field, std::string_view text) const { return false; }
    // Takes what it refers to from a node of a template; false when the node has no such component.
    virtual bool Point(void* field, SceneObject& node) const { return false; }
    virtual void Copy(void* to, const void* from, const Twins& twins) const = 0;
    virtual std::string Show(const void* field) const { return {}; }

    // Lists: the element at an index, which may be the next one. References: the component behind it.
    virtual void* Element(void* field, size_t index) const { return nullptr; }
    virtual const FieldKind* elementKind() const { return nullptr; }
    virtual const struct Type* recordType() const { return nullptr; }
    virtual Component* Target(void* field) const { return nullptr; }
    virtual class EventCore* event(void* field) const { return nullptr; }
    virtual const FieldKind* eventValue() const { return nullptr; }

protected:
    ~FieldKind() = default;  // one of each kind lives as long as the program
};

struct Field {
    std::string name;
    uint32_t offset;  // from the Component or Record that holds it
    const FieldKind* kind;

    void* In(void* owner) const { return static_cast<char*>(owner) + offset; }
    const void* In(const void* owner) const { return static_cast<const char*>(owner) + offset; }
};

// An operation that templates may name.
struct Method {
    std::string name;
    const FieldKind* argument = nullptr;  // none when it takes none
    void (*call)(Component& owner, const void* argument) = nullptr;
    std::shared_ptr<void> (*makeArgument)() = nullptr;
};

// The runtime's calls that a class overrides: only those are made.
enum class Call : uint8_t { Step = 1, Frame = 2, LateFrame = 4 };

// What a component or record class tells about itself, once, in its .cpp.
struct Type {
    std::string name;
    const Type* base = nullptr;
    std::vector<Field> fields;
    std::vector<Method> methods;
    std::unique_ptr<Component> (*create)() = nullptr;  // none for records
    uint8_t calls = 0;

    Type();
    Type(Type&&);
    ~Type();
    struct Place {
        uint32_t offset;
        const FieldKind* kind;
    };
    void AddFields(std::string_view names, std::initializer_list<Place> places);  // "speed, label" and where they are

    bool overrides(Call call) const { return calls & uint8_t(call); }
    bool Is(const Type& other) const {
        for (const Type* type = this; type; type = type->base)
            if (type == &other) return true;
        return false;
    }
    // The class's own or an inherited one.
    const Field* FindField(std::string_view name) const;
    const Method* FindMethod(std::string_view name) const;
};

// Every component class by its name, as templates write it.
namespace Types {
using Getter = const Type& (*)();
bool Register(const char* name, Getter getter);
const Type* Find(std::string_view name);
std::vector<const Type*> All();
}  // namespace Types
