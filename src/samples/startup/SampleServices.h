#pragma once
#include "engine/scene/Component.h"
#include "framework/startup/IInitializableService.h"

// The smallest services there can be, to show how one joins the start-up.
namespace Tambrel::Samples {

class IServiceA {
public:
    virtual ~IServiceA() = default;
    virtual void Test() = 0;
};

class IServiceB {
public:
    virtual ~IServiceB() = default;
    virtual void Test() = 0;
};

class IServiceC {
public:
    virtual ~IServiceC() = default;
    virtual const std::string& ObjectName() const = 0;
};

class ServiceA final : public IServiceA, public IInitializableService {
public:
    static void Describe(Engine::Describer<ServiceA>& type);

    ServiceA();
    void InitializeService(IServiceContainer& container, OnComplete onComplete, OnError onError) override;
    void Test() override;
};

// Declares the same as ServiceA, so it stands in for it when it is configured in its place.
class ServiceAMock final : public IServiceA, public IInitializableService {
public:
    static void Describe(Engine::Describer<ServiceAMock>& type);

    void InitializeService(IServiceContainer& container, OnComplete onComplete, OnError onError) override;
    void Test() override;
};

class ServiceB final : public IServiceB, public IInitializableService {
public:
    static void Describe(Engine::Describer<ServiceB>& type);

    ServiceB();
    void InitializeService(IServiceContainer& container, OnComplete onComplete, OnError onError) override;
    void Test() override;
};

// One that comes from a template.
class ServiceC final : public Engine::Component, public IServiceC, public IInitializableService {
public:
    static void Describe(Engine::Describer<ServiceC>& type);

    void InitializeService(IServiceContainer& container, OnComplete onComplete, OnError onError) override;
    const std::string& ObjectName() const override { return Name(); }
};

}  // namespace Tambrel::Samples
