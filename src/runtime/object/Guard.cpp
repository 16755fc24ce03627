#include "runtime/object/Guard.h"

#include <string>

#include "runtime/base/Log.h"
#include "runtime/base/Trace.h"

void LogCaught(std::string_view who, std::string_view what) noexcept {
    try {
        std::string text = std::string(who) + ", " + std::string(what) + ": ";
        try {
            throw;
        } catch (const std::exception& error) {
            text += error.what();
        } catch (...) {
            text += "an unknown error";
        }
        Log::Error(text + "\n" + Trace::OfLastThrow());
    } catch (...) {
        Log::Error("an error could not even be told");
    }
}
