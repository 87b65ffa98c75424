#pragma once
#include "framework/startup/IInitializableService.h"
#include "framework/state/IDataStateService.h"

namespace Tambrel {

class DataStateService final : public IDataStateService, public IInitializableService {
public:
    static void Describe(Engine::Describer<DataStateService>& type);

    // The one of the program, made when somebody needs it before the start-up has come to it.
    static IDataStateService& Instance();

    void InitializeService(IServiceContainer&, OnComplete onComplete, OnError) override { onComplete(); }

private:
    DataState& State() override { return state; }

    DataState state;
};

}  // namespace Tambrel
