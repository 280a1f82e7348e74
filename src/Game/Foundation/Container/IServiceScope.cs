namespace Tidemark.Game;

/// <summary>Keeps scoped services until it is disposed.</summary>
public interface IServiceScope : IServiceProvider, IDisposable
{
    IServiceContainer ServiceContainer { get; }
}
