namespace Tidemark.Game;

/// <summary>What happens after a task that nobody awaits.</summary>
public static class TaskExtensions
{
    /// <summary>Under this key an exception may say where it happened.</summary>
    internal const string PlaceKey = "Place";

    /// <summary>Calls back on the world's thread when the task has ended in whatever way.</summary>
    public static Task ContinueInContextWith(this Task task, Action<Task> callback) =>
        task.ContinueWith(callback, CancellationToken.None, TaskContinuationOptions.None, TaskScheduler.FromCurrentSynchronizationContext());

    /// <inheritdoc cref="ContinueInContextWith(Task, Action{Task})"/>
    public static Task ContinueInContextWith<T>(this Task<T> task, Action<Task<T>> callback) =>
        task.ContinueWith(callback, CancellationToken.None, TaskContinuationOptions.None, TaskScheduler.FromCurrentSynchronizationContext());

    /// <summary>Logs why the task failed, if it does.</summary>
    public static Task ApplyExceptionLogger(this Task task, bool logCancellations = false) => task.ContinueInContextWith(ended =>
    {
        if (ended.Exception?.GetBaseException() is { } error)
            Log.Error(error.Data[PlaceKey] is string place ? $"{place}: {error.Message}" : error.Message, error);
        else if (ended.IsCanceled && logCancellations)
            Log.Error("Task cancelled");
    });
}
