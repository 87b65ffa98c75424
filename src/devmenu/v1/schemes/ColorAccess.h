#pragma once
#include "engine/maths/Curve.h"
#include "engine/resources/Asset.h"

#include <optional>

namespace DevMenu::V1 {

// Reads and writes the colours of one kind of object. Of any other kind, or of none, it reads none and writes nothing.
class IColorAccess {
public:
    using Colors = std::vector<Engine::Colour>;

    virtual ~IColorAccess() = default;
    virtual bool IsGradientApplicable() const { return false; }
    virtual int ColorsCount() const { return 1; }
    virtual void SetColor(Engine::Object* target, const Colors& colours) const = 0;
    virtual std::optional<Colors> GetColor(Engine::Object* target) const = 0;
    virtual std::string GetColorFieldNameByIndex(int) const { return "Color"; }
    virtual void SetGradient(Engine::Object*, const Engine::Gradient&) const {}
    virtual std::optional<Engine::Gradient> GetGradient(Engine::Object*) const { return std::nullopt; }
};

class LineRendererColorAccess final : public IColorAccess {
public:
    bool IsGradientApplicable() const override { return true; }
    int ColorsCount() const override { return 2; }
    void SetColor(Engine::Object* target, const Colors& colours) const override;
    std::optional<Colors> GetColor(Engine::Object* target) const override;
    std::string GetColorFieldNameByIndex(int index) const override { return index == 0 ? "StartColor" : "EndColor"; }
    void SetGradient(Engine::Object* target, const Engine::Gradient& gradient) const override;
    std::optional<Engine::Gradient> GetGradient(Engine::Object* target) const override;
};

class UiImageColorAccess final : public IColorAccess {
public:
    void SetColor(Engine::Object* target, const Colors& colours) const override;
    std::optional<Colors> GetColor(Engine::Object* target) const override;
};

// The engine has one kind of text in the world, so these two do the same.
class TextMeshColorAccess : public IColorAccess {
public:
    void SetColor(Engine::Object* target, const Colors& colours) const override;
    std::optional<Colors> GetColor(Engine::Object* target) const override;
};
class RichTextColorAccess final : public TextMeshColorAccess {};

// An access that content sets up. This one reaches nothing.
class SchemeAdapter : public Engine::DataAsset, public IColorAccess {
public:
    static void Describe(Engine::Describer<SchemeAdapter>& type) { type.Base<DataAsset>(); }

    void SetColor(Engine::Object*, const Colors&) const override {}
    std::optional<Colors> GetColor(Engine::Object*) const override { return std::nullopt; }
};

class MaterialSchemeAdapter final : public SchemeAdapter {
public:
    static void Describe(Engine::Describer<MaterialSchemeAdapter>& type);

    const std::vector<std::string>& ShaderProperties() const { return shaderProperties; }

    int ColorsCount() const override { return static_cast<int>(shaderProperties.size()); }
    void SetColor(Engine::Object* target, const Colors& colours) const override;
    std::optional<Colors> GetColor(Engine::Object* target) const override;
    std::string GetColorFieldNameByIndex(int index) const override;  // empty for one that it hasn't

private:
    std::vector<std::string> shaderProperties;
};

}  // namespace DevMenu::V1
