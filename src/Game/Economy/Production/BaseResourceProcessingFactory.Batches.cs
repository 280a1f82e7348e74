namespace Tidemark.Game;

// Works off the batches.
public abstract partial class BaseResourceProcessingFactory
{
    private const float PollTime = 0.1f;            // seconds between two checks whether there is something to make

    public bool IsAtWork => GetBufferResourcesCountToConvert() > 0;

    private bool HasResourcesToConvert => GetResourcesCountToConvert() >= FromCount;
    private bool HasAvailablePlace => GetAvailablePlace() >= _toCount;

    public override void ProcessOfflineResources(bool useFinishEvent)
    {
        var (time, interval) = (Container.Timer, Container.Interval);
        var left = time;
        if (time > interval)
        {
            MoveResourcesFromBuffer();
            var steps = Math.Truncate(time / (double)interval);
            left = (float)Math.Max(0, time - interval * steps);
            var batches = (int)Math.Min(steps, Math.Min(GetResourcesCountToConvert() / FromCount, _toCount > 0 ? GetAvailablePlace() / _toCount : 0));
            Convert(batches, useFinishEvent);
        }
        Container.UpdateLastIterationTime(left);
        ShowProgress();
    }

    protected int GetBufferResourcesCountToConvert()
    {
        var count = 0;
        foreach (var input in Inputs)
            count += _bufferStorage.GetResource(input.ResourceType);
        return count;
    }

    /// <summary>The amount of the scarcest source, which limits the batches.</summary>
    private int GetResourcesCountToConvert()
    {
        var least = int.MaxValue;
        foreach (var input in Inputs)
            least = Math.Min(least, input.Amount);
        return least;
    }

    private void Convert(int batches, bool useFinishEvent)
    {
        var (moves, size) = _fastOfflineProcessing ? (1, batches) : (batches, 1);
        for (; moves > 0; moves--)
        {
            MoveResourcesFromInToOut(size * FromCount);
            if (useFinishEvent)
                InvokeFinishedProcess();
        }
    }

    private void Restart()
    {
        StopRoutine(_routine);
        _workVFx?.Stop();
        SetTrigger("StopWork");
        ShowBar(false);
        _routine = StartRoutine(WorkRoutine());
    }

    private IEnumerator<Wait> WorkRoutine()
    {
        yield return Wait.Frame;
        ProcessOfflineResources(useFinishEvent: true);
        while (true)
        {
            yield return Wait.Seconds(PollTime);
            MoveResourcesFromBuffer();
            if (HasResourcesToConvert && HasAvailablePlace && float.IsFinite(Container.Interval))
                yield return Wait.For(ProcessRoutine());
            else
                Container.UpdateLastIterationTime(0);       // idle time counts for nothing
        }
    }

    private IEnumerator<Wait> ProcessRoutine()
    {
        ShowBar(true);
        InvokeStartProcess();
        SetTrigger("StartWork");
        _workVFx?.Play();
        MoveResourcesToBuffer();
        while (Container.Timer < Container.Interval - _processingInterval)
        {
            ShowProgress();
            yield return Wait.Frame;
        }
        SetTrigger("Process");
        _workVFx?.Stop();
        while (Container.Timer < Container.Interval)
        {
            ShowProgress();
            yield return Wait.Frame;
        }
        MoveResourcesFromBuffeToOut();
        Container.UpdateLastIterationTime(0);
        if (!HasResourcesToConvert)
            ShowBar(false);
        InvokeFinishedProcess();
    }

    /// <summary>Puts back the sources of a batch that was not finished, as when the game was closed.</summary>
    private void MoveResourcesFromBuffer()
    {
        foreach (var input in Inputs)
        {
            if (_bufferStorage.GetResource(input.ResourceType) is not (var count and > 0))
                continue;
            _bufferStorage.RemoveResource(input.ResourceType, count);
            input.Storage.AddResource(input.ResourceType, count, force: true);
        }
    }

    private void MoveResourcesToBuffer()
    {
        foreach (var input in Inputs)
        {
            input.Storage.RemoveResource(input.ResourceType, FromCount);
            _bufferStorage.AddResource(input.ResourceType, FromCount);
        }
    }

    private void MoveResourcesFromBuffeToOut()
    {
        foreach (var input in Inputs)
            _bufferStorage.RemoveResource(input.ResourceType, FromCount);
        // Forced: there was room when the batch began, and no product may be lost.
        Output.Storage.AddResource(Output.ResourceType, ToCount, force: true);
    }

    private void MoveResourcesFromInToOut(int count)
    {
        foreach (var input in Inputs)
            input.Storage.RemoveResource(input.ResourceType, count);
        Output.Storage.AddResource(Output.ResourceType, count / FromCount * ToCount);
    }

    private void ShowProgress()
    {
        if (_showProgress)
            _progressBar?.UpdateProgress(Math.Clamp(Container.Timer / Container.Interval, 0, 1), false);
    }

    private void ShowBar(bool isShown)
    {
        if (_showProgress == isShown)
            return;
        _showProgress = isShown;
        if (isShown)
            _progressBar?.Initialize(0, 100);
        _progressBar?.Pop(isShown);
    }
}
