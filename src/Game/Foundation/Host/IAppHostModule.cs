namespace Tidemark.Game;

/// <summary>Adds the steps of one topic to the start-up.</summary>
public interface IAppHostModule
{
    void AttachToAppHostBuilder(IAppHostBuilder builder);
}
