namespace Tidemark.Game;

public static class EngineLogConsolePageExtensions
{
    public static EngineLogConsolePage AddEngineLogPage(this IDevConsoleDesigner designer)
    {
        var page = InternalResources.CreateFromResource<EngineLogConsolePage>("Pages/EngineLogPage");
        page.Title = "Log";
        designer.AddPage(page);
        designer.AddInitializeAction(page.Init);
        return page;
    }
}
