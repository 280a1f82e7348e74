namespace Tidemark.Game;

/// <summary>A step of the game's start that ends when the task of its callback ends.</summary>
public sealed class AppHostActionAsync(AppHostLayer layer, Func<IAppHost, CancellationToken, Task> action) : IAppHostAction
{
    private readonly Func<IAppHost, CancellationToken, Task> _action = action ?? throw new ArgumentNullException(nameof(action));

    public AppHostLayer Layer { get; } = layer;

    public Task Execute(IAppHost host, CancellationToken token) => _action(host, token);

    public override string ToString() => AppHostAction.Describe(_action);
}
