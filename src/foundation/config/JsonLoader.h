#pragma once
#include <nlohmann/json.hpp>
#include <string_view>

#include "runtime/base/Error.h"

// Reads a record from a JSON object whose keys are the record's member names. A missing key leaves the member as it is.
namespace JsonLoader {
template <class T>
T Load(std::string_view json) {
    auto document = nlohmann::json::parse(json);
    if (document.is_null()) throw Error("[ JSON LOADER ] jsonClass is Null!");
    return document.get<T>();
}
}  // namespace JsonLoader
