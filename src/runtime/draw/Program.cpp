#include "runtime/draw/Program.h"

#include <epoxy/gl.h>

#include "runtime/base/Error.h"

namespace {
uint32_t Compile(uint32_t kind, const std::string& source, std::string_view name) {
    uint32_t stage = glCreateShader(kind);
    const char* text = source.c_str();
    glShaderSource(stage, 1, &text, nullptr);
    glCompileShader(stage);
    int good = 0;
    glGetShaderiv(stage, GL_COMPILE_STATUS, &good);
    if (good) return stage;
    char words[2000] = "";
    glGetShaderInfoLog(stage, sizeof words, nullptr, words);
    glDeleteShader(stage);
    throw Error("shader " + std::string(name) + " has a mistake: " + words);
}
}  // namespace

Program::Program(std::string_view name, const std::string& vertex, const std::string& fragment) {
    uint32_t first = Compile(GL_VERTEX_SHADER, vertex, name);
    uint32_t second = 0;
    try {
        second = Compile(GL_FRAGMENT_SHADER, fragment, name);
    } catch (...) {
        glDeleteShader(first);
        throw;
    }
    handle = glCreateProgram();
    glAttachShader(handle, first);
    glAttachShader(handle, second);
    glLinkProgram(handle);
    glDeleteShader(first);
    glDeleteShader(second);
    int good = 0;
    glGetProgramiv(handle, GL_LINK_STATUS, &good);
    if (good) {
        uint32_t frame = glGetUniformBlockIndex(handle, "Frame");
        if (frame != GL_INVALID_INDEX) glUniformBlockBinding(handle, frame, 0);
        return;
    }
    char words[2000] = "";
    glGetProgramInfoLog(handle, sizeof words, nullptr, words);
    glDeleteProgram(handle);
    throw Error("shader " + std::string(name) + " does not fit together: " + words);
}

Program::~Program() { glDeleteProgram(handle); }

void Program::Use() const { glUseProgram(handle); }

int Program::Place(const std::string& uniform) const {
    auto [place, fresh] = places.try_emplace(uniform, -1);
    if (fresh) place->second = glGetUniformLocation(handle, uniform.c_str());
    return place->second;
}
