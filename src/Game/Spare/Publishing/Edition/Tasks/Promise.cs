namespace Tidemark.Game.Edition;

/// <summary>A result that comes later. Promises can be chained.</summary>
public sealed class Promise
{
    private readonly Action<Action<object[]>, Action<object[]>>? _handler;
    private Promise? _thenPromise;
    private Action<object[]>? _actResolve;
    private Action<object[]>? _actReject;
    private object[] _paras = [];

    /// <summary>For the use of <c>Then</c>: on its own, such a promise never settles.</summary>
    public Promise() { }

    /// <param name="handler">Runs at once, and gets two functions: one resolves the promise, the other rejects it.</param>
    public Promise(Action<Action<object[]>, Action<object[]>> handler) : this(handler, isStarted: true) { }

    private Promise(Action<Action<object[]>, Action<object[]>> handler, bool isStarted)
    {
        _handler = handler;
        if (isStarted)
            RunHandler(handler);
    }

    public enum Status
    {
        None = 0,
        Pending = 1,
        Resolved = 2,
        Rejected = 3,
    }

    public Status status { get; private set; }

    /// <summary>Whether this promise and its chain are resolved.</summary>
    public bool isResolvedRecursive
    {
        get
        {
            for (var promise = this; promise is not null; promise = promise._thenPromise)
            {
                if (promise.status != Status.Resolved)
                    return false;
            }
            return true;
        }
    }

    /// <summary>Resolves when all the promises have resolved. If one is rejected, this never happens.</summary>
    public static Promise All(params Promise[] promises) => WaitFor(promises.Length, [.. promises]);

    public static Promise? Any(params Promise[]? promises) => Any(1, promises);

    /// <summary>Resolves when this many of the promises have resolved.</summary>
    /// <returns>Null without any promise.</returns>
    public static Promise? Any(int count, params Promise[]? promises) =>
        promises is { Length: > 0 } ? WaitFor(Math.Clamp(count, 1, promises.Length), promises) : null;

    /// <summary>Runs a callback when this promise settles. A second call before that replaces the first one.</summary>
    public Promise Then(Action<object[]>? resolve, Action<object[]>? reject = null) => Chain(new Promise { _actResolve = resolve, _actReject = reject });

    /// <summary>Runs a handler when this promise settles, even if it is rejected.</summary>
    public Promise Then(Action<Action<object[]>, Action<object[]>> handler) => Chain(new Promise(handler, isStarted: false));

    private static Promise WaitFor(int count, Promise[] promises)
    {
        return new Promise((resolve, _) => Check(resolve));

        void Check(Action<object[]> resolve)
        {
            if (promises.Count(promise => promise.isResolvedRecursive) >= count)
                resolve([]);
            else
                GameTimer.inst.AddFrameTimer(() => Check(resolve));
        }
    }

    private Promise Chain(Promise next)
    {
        _thenPromise = next;
        Announce();
        return next;
    }

    private void RunHandler(Action<Action<object[]>, Action<object[]>> handler)
    {
        status = Status.Pending;
        handler(paras => SettleOnce(Status.Resolved, paras), paras => SettleOnce(Status.Rejected, paras));
    }

    private void SettleOnce(Status settled, object[] paras)
    {
        if (status == Status.Pending)
            Settle(settled, paras);
    }

    private void Settle(Status settled, object[] paras)
    {
        (status, _paras) = (settled, paras);
        Announce();
    }

    private void Announce()
    {
        if (status is not (Status.Resolved or Status.Rejected))
            return;
        var callback = status == Status.Resolved ? _actResolve : _actReject;
        (_actResolve, _actReject) = (null, null);
        callback?.Invoke(_paras);
        _thenPromise?.Follow(status, _paras);
    }

    private void Follow(Status settled, object[] paras)
    {
        if (status == Status.None && _handler is not null)
        {
            _paras = paras;
            RunHandler(_handler);
        }
        else
        {
            Settle(settled, paras);
        }
    }
}
