/*
 * Reads the templates of the game and the registered component types, and reports the mistakes in
 * them. The second test compares the base that each type declares with the bases the C++ runtime
 * knows, which it reads from the type information of the Itanium ABI. It therefore needs a
 * compiler that follows that ABI.
 */
#include <cxxabi.h>
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

#include "runtime/object/Component.h"
#include "runtime/object/SceneObject.h"
#include "runtime/object/Template.h"
#include "runtime/object/Type.h"

namespace {
std::string ReadFile(const std::filesystem::path& path) {
    std::ifstream file(path);
    return {std::istreambuf_iterator<char>(file), {}};
}

bool IsFromTemplate(const std::type_info& type) {
    // __cxa_demangle returns memory from malloc, so free has to release it. The result is null
    // when it fails, which counts as no template.
    std::unique_ptr<char, void (*)(void*)> name(abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr), std::free);
    return name && std::string_view(name.get()).ends_with('>');
}

// A class template can't have FIELDS, so what stands above it counts.
std::vector<const std::type_info*> DirectBases(const std::type_info& type) {
    // The ABI describes a class with one plain base by __si_class_type_info and other derived
    // classes by __vmi_class_type_info. A class without bases is neither and gives an empty list.
    if (auto* single = dynamic_cast<const abi::__si_class_type_info*>(&type)) {
        if (IsFromTemplate(*single->__base_type)) return DirectBases(*single->__base_type);
        return {single->__base_type};
    }
    std::vector<const std::type_info*> bases;
    if (auto* several = dynamic_cast<const abi::__vmi_class_type_info*>(&type))
        for (unsigned i = 0; i < several->__base_count; ++i) bases.push_back(several->__base_info[i].__base_type);
    return bases;
}

const std::type_info& ClassOf(const Type* type) {
    if (!type) return typeid(Component);
    // Only an object tells its class here, so one is made for it. The type_info lives as long as
    // the program, so the reference stays valid.
    auto spare = type->create();
    return typeid(*spare);
}
}  // namespace

TEST(Templates, HoldNoMistakes) {
    std::filesystem::path folder = "content/templates";
    std::string mistakes;
    int count = 0;
    for (auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
        if (entry.path().extension() != ".xml") continue;
        ++count;
        // The name as the game loads it: content/templates/scenes/GalleryScene.xml becomes
        // scenes/GalleryScene.
        auto path = std::filesystem::relative(entry.path(), folder).replace_extension().string();
        auto read = Template::FromText(path, ReadFile(entry.path()));
        if (!read)
            mistakes += path + ".xml can't be read\n";
        else
            for (auto& problem : read->problems()) mistakes += problem + "\n";
    }
    EXPECT_EQ(mistakes, "");
    // An almost empty folder would hold no mistakes either, so the number of files is checked as
    // well.
    EXPECT_GT(count, 20);
}

// FIELDS that names a base further up compiles, and loses the fields of those between.
TEST(Templates, ComponentsNameTheirDirectBase) {
    for (const Type* type : Types::All()) {
        const std::type_info& declared = ClassOf(type->base);
        auto bases = DirectBases(ClassOf(type));
        // If C derives from B and B from A, the bases of C are just B, so declaring A fails. The
        // type_infos are compared by value, not by address.
        bool isDirect = std::any_of(bases.begin(), bases.end(), [&](auto* base) { return *base == declared; });
        EXPECT_TRUE(isDirect) << type->name << " doesn't derive directly from "
                              << (type->base ? type->base->name : "Component") << ": name its direct base in FIELDS";
    }
}
