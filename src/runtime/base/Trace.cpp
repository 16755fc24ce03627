#include "runtime/base/Trace.h"

#include <backtrace.h>
#include <cxxabi.h>
#include <dlfcn.h>

#include <cstdint>
#include <cstdlib>
#include <string_view>

namespace {
constexpr int mostPlaces = 24;
thread_local uintptr_t lastThrow[mostPlaces];
thread_local int depth = 0;

void IgnoreError(void*, const char*, int) {}

backtrace_state* Symbols() {
    static backtrace_state* state = backtrace_create_state(nullptr, 1, IgnoreError, nullptr);
    return state;
}

int NoteAddress(void*, uintptr_t address) {
    lastThrow[depth++] = address;
    return depth == mostPlaces;
}

// "Roster::Add" of "(anonymous namespace)::Roster::Add<int>(Card const&, int)"
std::string MethodName(const char* symbol) {
    if (!std::string_view(symbol).starts_with("_Z")) return symbol;
    int status = 0;
    char* readable = abi::__cxa_demangle(symbol, nullptr, nullptr, &status);
    std::string full = readable ? readable : symbol, name;
    std::free(readable);
    constexpr std::string_view nameless = "(anonymous namespace)::";
    for (size_t at; (at = full.find(nameless)) != full.npos;) full.erase(at, nameless.size());
    int inBrackets = 0;
    for (char c : full) {
        if (c == '(' && !inBrackets) break;
        if (c == '<') ++inBrackets;
        if (!inBrackets) name += c;
        if (c == '>') --inBrackets;
    }
    return name;
}

// "src/cards/Roster.cpp:41", or nothing for what isn't the game's own
std::string SourceLine(std::string_view file, int line) {
    for (std::string_view up : {"../", "./"})
        if (size_t at = file.rfind(up); at != file.npos) file.remove_prefix(at + up.size());
    for (std::string_view folder : {"src/", "service/", "tools/", "tests/", "bench/"})
        if (file.starts_with(folder)) return std::string(file) + ":" + std::to_string(line);
    return {};
}

// Called for each function that was folded into the one at this address, and for that one last.
int NotePlace(void* places, uintptr_t, const char* file, int line, const char* function) {
    static_cast<std::vector<Trace::Place>*>(places)->push_back(
        {MethodName(function ? function : ""), SourceLine(file ? file : "", line)});
    return 0;
}

// The line table may know a function by its bare name only, the symbol table knows its class.
void NameMethod(void* place, uintptr_t, const char* symbol, uintptr_t, uintptr_t) {
    if (symbol) static_cast<Trace::Place*>(place)->method = MethodName(symbol);
}

std::vector<Trace::Place> PlacesAt(uintptr_t address) {
    std::vector<Trace::Place> places;
    backtrace_pcinfo(Symbols(), address, NotePlace, IgnoreError, &places);
    if (!places.empty()) backtrace_syminfo(Symbols(), address, NameMethod, IgnoreError, &places.back());
    std::erase_if(places, [](auto& place) { return place.source.empty(); });
    return places;
}
}  // namespace

// The compiler calls this for every throw. It notes the way and goes on to the real one.
extern "C" [[noreturn]] void __cxa_throw(void* error, void* type, void (*destroy)(void*)) {
    using Throw = void (*)(void*, void*, void (*)(void*));
    static const auto real = reinterpret_cast<Throw>(dlsym(RTLD_NEXT, "__cxa_throw"));
    depth = 0;
    backtrace_simple(Symbols(), 1, NoteAddress, IgnoreError, nullptr);
    real(error, type, destroy);
    __builtin_unreachable();
}

std::vector<Trace::Place> Trace::LastThrow() {
    std::vector<Place> places;
    for (int i = 0; i < depth; ++i)
        for (Place& place : PlacesAt(lastThrow[i])) places.push_back(std::move(place));
    return places;
}

std::string Trace::OfLastThrow() {
    std::string text;
    for (const Place& place : LastThrow()) text += "    " + place.method + " (" + place.source + ")\n";
    if (!text.empty()) text.pop_back();
    return text;
}
