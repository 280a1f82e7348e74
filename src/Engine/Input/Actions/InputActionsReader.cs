using System.Text.Json;

namespace Tidemark.Engine;

/// <summary>Reads a set of input actions. Members that it does not know, such as <c>expectedControlType</c>, are passed over.</summary>
internal static class InputActionsReader
{
    public static InputActions Read(string json)
    {
        try
        {
            using var document = JsonDocument.Parse(json);
            var root = document.RootElement;
            return new InputActions(Text(root, "name"), [.. Items(root, "maps").Select(ReadMap)], [.. Items(root, "controlSchemes").Select(ReadScheme)]);
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            throw new FormatException($"These are no input actions: {error.Message}", error);
        }
    }

    private static InputMap ReadMap(JsonElement map)
    {
        var bindings = Items(map, "bindings").Select(ReadBinding).ToArray();
        var actions = Items(map, "actions").Select(action => ReadAction(action, bindings)).ToArray();
        if (Array.Find(bindings, binding => !Array.Exists(actions, action => action.Name == binding.Action)) is { } stray)
            throw new FormatException($"In map '{Text(map, "name")}' the binding '{stray.Path}' belongs to '{stray.Action}', which is no action of the map.");
        return new InputMap(Text(map, "name"), Text(map, "id"), actions);
    }

    private static InputAction ReadAction(JsonElement action, InputBinding[] bindings)
    {
        var name = Text(action, "name");
        var type = Text(action, "type").Equals("Button", StringComparison.OrdinalIgnoreCase) ? InputActionType.Button : InputActionType.Value;
        return new InputAction(name, Text(action, "id"), type, Flag(action, "initialStateCheck"), bindings.Where(binding => binding.Action == name));
    }

    private static InputBinding ReadBinding(JsonElement binding) => new()
    {
        Name = Text(binding, "name"),
        Id = Text(binding, "id"),
        Path = Text(binding, "path"),
        Groups = Text(binding, "groups"),
        Action = Text(binding, "action"),
        IsComposite = Flag(binding, "isComposite"),
        IsPartOfComposite = Flag(binding, "isPartOfComposite"),
    };

    private static InputScheme ReadScheme(JsonElement scheme) =>
        new(Text(scheme, "name"), Text(scheme, "bindingGroup"), [.. Items(scheme, "devices").Select(device => new InputSchemeDevice(Text(device, "devicePath"), Flag(device, "isOptional")))]);

    private static string Text(JsonElement element, string name) => element.TryGetProperty(name, out var value) ? value.GetString() ?? "" : "";

    private static bool Flag(JsonElement element, string name) => element.TryGetProperty(name, out var value) && value.GetBoolean();

    private static IEnumerable<JsonElement> Items(JsonElement element, string name) => element.TryGetProperty(name, out var value) ? value.EnumerateArray() : [];
}
