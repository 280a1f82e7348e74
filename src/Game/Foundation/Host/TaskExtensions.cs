namespace Tidemark.Game;

/// <summary>Handles the end of tasks that no code awaits.</summary>
public static class TaskExtensions
{
    /// <summary>The key in an exception's data that tells where it happened.</summary>
    internal const string PlaceKey = "Place";

    /// <summary>Runs a callback on the world's thread when the task has ended, well or not.</summary>
    public static Task ContinueInContextWith(this Task task, Action<Task> callback) =>
        task.ContinueWith(callback, CancellationToken.None, TaskContinuationOptions.None, TaskScheduler.FromCurrentSynchronizationContext());

    /// <inheritdoc cref="ContinueInContextWith(Task, Action{Task})"/>
    public static Task ContinueInContextWith<T>(this Task<T> task, Action<Task<T>> callback) =>
        task.ContinueWith(callback, CancellationToken.None, TaskContinuationOptions.None, TaskScheduler.FromCurrentSynchronizationContext());

    /// <summary>Logs the error if the task fails.</summary>
    public static Task ApplyExceptionLogger(this Task task, bool logCancellations = false) => task.ContinueInContextWith(ended =>
    {
        if (ended.Exception?.GetBaseException() is { } error)
            Log.Error(error.Data[PlaceKey] is string place ? $"{place}: {error.Message}" : error.Message, error);
        else if (ended.IsCanceled && logCancellations)
            Log.Error("Task cancelled");
    });
}
