#include "presentation/graphics/environment/EnvSetter.h"

#include "presentation/graphics/Graphics.h"
#include "presentation/graphics/environment/EnvKey.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/object/Reflect.h"

COMPONENT(Graphics::EnvSetter)

void Graphics::EnvSetter::Warn(int key, std::string_view more) const {
    std::string_view kind = type().name;  // Graphics_LightSetter
    kind.remove_prefix(std::min(kind.find('_') + 1, kind.size()));
    kind = kind.substr(0, kind.rfind("Setter"));
    Log::Warning(Format("{0} {1} setting failed! name({2}), key({3}){4}", tag, kind, object().name,
                        EnvKey(key).keyString(), more));
}
