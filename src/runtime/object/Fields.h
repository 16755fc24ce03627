#pragma once
#include <string_view>
#include <type_traits>

#include "runtime/object/Type.h"

// How a component tells the runtime what it has, in one line each:
//
//     class WaitingUI : public UIBase {
//         …
//         FIELDS(UIBase, text_Waiting, go_Waiting)   // the DIRECT base first
//         METHODS(OnClickClose)                       // none or one argument each, not overloaded
//     };
//
// and in its .cpp, after including "runtime/object/Reflect.h": COMPONENT(WaitingUI).
// The lists are templates: they are compiled only there, so headers stay light.

struct Reflect;

#define FIELDS(Base, ...)                                                \
public:                                                                  \
    static const ::Type& StaticType();                                   \
                                                                         \
private:                                                                 \
    friend struct ::Reflect;                                             \
    using Super = Base;                                                  \
    auto FieldsOwner()->std::remove_pointer_t<decltype(this)>*;          \
    template <class Lister>                                              \
    void ListFields(Lister& lister) {                                    \
        lister.AddFields(this, #__VA_ARGS__ __VA_OPT__(, ) __VA_ARGS__); \
    }

#define METHODS(...)                                             \
    auto MethodsOwner()->std::remove_pointer_t<decltype(this)>*; \
    template <class Lister>                                      \
    void ListMethods(Lister& lister) {                           \
        using Self = std::remove_pointer_t<decltype(this)>;      \
        __VA_OPT__(REFLECT_REPEAT(REFLECT_METHODS(__VA_ARGS__))) \
    }

#define REFLECT_METHODS(name, ...)                 \
    lister.template AddMethod<&Self::name>(#name); \
    __VA_OPT__(REFLECT_METHODS_AGAIN REFLECT_PARENS(__VA_ARGS__))
#define REFLECT_METHODS_AGAIN() REFLECT_METHODS
#define REFLECT_PARENS ()
#define REFLECT_REPEAT(...) REFLECT_REPEAT3(REFLECT_REPEAT3(REFLECT_REPEAT3(REFLECT_REPEAT3(__VA_ARGS__))))
#define REFLECT_REPEAT3(...) REFLECT_REPEAT2(REFLECT_REPEAT2(REFLECT_REPEAT2(REFLECT_REPEAT2(__VA_ARGS__))))
#define REFLECT_REPEAT2(...) REFLECT_REPEAT1(REFLECT_REPEAT1(REFLECT_REPEAT1(REFLECT_REPEAT1(__VA_ARGS__))))
#define REFLECT_REPEAT1(...) __VA_ARGS__
