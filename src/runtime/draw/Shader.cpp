#include "runtime/draw/Shader.h"

#include <charconv>

#include "runtime/asset/Assets.h"
#include "runtime/base/Error.h"

namespace {
std::vector<Shader*>& AllShaders() {
    static auto* all = new std::vector<Shader*>;
    return *all;
}

std::string_view TakeToken(std::string_view& line) {
    line.remove_prefix(std::min(line.find_first_not_of(" \t"), line.size()));
    auto word = line.substr(0, line.find_first_of(" \t;="));
    line.remove_prefix(word.size());
    return word;
}

// "= 0.5;" and "= vec4(1, 0.5, 0, 1);"; a single number counts for all four, as in GLSL.
Vec4 ReadInitial(std::string_view text) {
    if (size_t open = text.find('('); open != text.npos) text.remove_prefix(open + 1);
    Vec4 value{0};
    int count = 0;
    while (count < 4) {
        text.remove_prefix(std::min(text.find_first_of("-.0123456789"), text.size()));
        auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value[count]);
        if (error != std::errc()) break;
        text.remove_prefix(size_t(end - text.data()));
        ++count;
    }
    return count == 1 ? Vec4(value.x) : value;
}
}  // namespace

Shader::Shader(std::string name, std::string_view source) : name(std::move(name)), source(source) {
    auto says = [&](const char* pragma) { return source.find(pragma) != source.npos; };
    isTransparent = says("#pragma transparent");
    isTwoSided = says("#pragma twosided");
    isUnlit = says("#pragma unlit");
    isShiny = says("#pragma shiny");
    isRounded = says("#pragma rounded");
    isLively = says("#pragma lively");
    showsTime = says("time");
    takesBakedLight = says("uniform float _LTBlend");
    while (!source.empty()) {
        auto line = source.substr(0, source.find('\n'));
        source.remove_prefix(std::min(source.size(), line.size() + 1));
        if (line.starts_with("uniform ")) ReadProperty(line.substr(8));
    }
    AllShaders().push_back(this);
}

Shader::~Shader() { std::erase(AllShaders(), this); }

void Shader::ReadProperty(std::string_view line) {
    line = line.substr(0, line.find("//"));
    auto kind = TakeToken(line);
    Property property{std::string(TakeToken(line))};
    if (kind == "float")
        property.kind = Property::Kind::Float;
    else if (kind == "vec4")
        property.kind = Property::Kind::Vector;
    else if (kind == "sampler2D")
        property.kind = Property::Kind::Texture;
    else
        throw Error("a property is a float, a vec4 or a sampler2D, not a " + std::string(kind));
    property.initial = ReadInitial(line);
    properties.push_back(std::move(property));
}

Shared<Shader> Shader::Find(std::string_view name) {
    static bool registered = [] {
        Assets::RegisterLoader(typeid(Shader), [](std::string_view name) -> std::shared_ptr<void> {
            auto source = Assets::Read("shaders/" + std::string(name) + ".glsl");
            return source ? std::make_shared<Shader>(std::string(name), *source) : nullptr;
        });
        return true;
    }();
    return registered ? Assets::Load<Shader>(name) : Shared<Shader>();
}

const std::vector<Shader*>& Shader::Loaded() { return AllShaders(); }
