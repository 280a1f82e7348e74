namespace Tidemark.Game;

public static class UserInputServiceExtensions
{
    public static void AddBackButtonHandler(this IUserInputService service, IBackButtonHandler handler) => service.BackButtonController?.Add(handler);
    public static void RemoveBackButtonHandler(this IUserInputService service, IBackButtonHandler handler) => service.BackButtonController?.Remove(handler);
}
