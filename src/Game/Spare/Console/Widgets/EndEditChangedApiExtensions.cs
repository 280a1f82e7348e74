namespace Tidemark.Game;

public static class EndEditChangedApiExtensions
{
    public static T AddEndEditHandler<T>(this T widget, Action<T> handler) where T : IEndEditChangedApi<T>
    {
        widget.EndEdit += handler;
        return widget;
    }
}
