#pragma once
#include "host/pipeline/PipelineBase.h"

namespace Host {

template <class T>
class IPipelineExecutor {
public:
    virtual ~IPipelineExecutor() = default;

    virtual bool IsRunning() const = 0;
    virtual void Add(std::shared_ptr<T> pipeline) = 0;
};

// Runs pipelines one at a time, in the order in which they were added, however each ends. For the main thread.
class PipelineExecutor final : public IPipelineExecutor<PipelineBase> {
public:
    PipelineExecutor();
    static PipelineExecutor& Instance();

    bool IsRunning() const override;
    void Add(std::shared_ptr<PipelineBase> pipeline) override;  // one that has neither run nor been added anywhere
    void Execute();                                             // starts what waits, unless it runs already

private:
    struct Line;
    std::shared_ptr<Line> line;  // shared with the pipeline that runs, so those behind it get their turn in any case
};

}  // namespace Host
