#include "runtime/base/Error.h"

#include <cxxabi.h>

#include <cstdlib>

void ThrowEmpty(const char* kind, const char* type) {
    int status = 0;
    char* name = abi::__cxa_demangle(type, nullptr, nullptr, &status);
    std::string text = std::string("an empty ") + kind + " of " + (name ? name : type) + " was used";
    std::free(name);
    throw EmptyError(text);
}
