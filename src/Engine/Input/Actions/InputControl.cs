using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The input that an action reads: keys, four keys as a direction, a stick or a touch.</summary>
internal abstract class InputControl
{
    private const string Direction = "2DVector";

    /// <summary>Whether the key is down, the stick tilted or the screen touched.</summary>
    public virtual bool IsActive => Value != Vector2.Zero;

    public abstract Vector2 Value { get; }

    /// <summary>Rises with every change of a touch, so that the action hears of it even if the value stays the same.</summary>
    public virtual int Version => 0;

    public virtual Touch Touch => default;

    /// <summary>Makes the controls of an action. A composite binding, such as a direction made of four keys, stands before the bindings of its parts.</summary>
    public static InputControl[] Resolve(IReadOnlyList<InputBinding> bindings, InputBinding? mask, InputSystem input)
    {
        var controls = new List<InputControl>();
        DirectionControl? direction = null;
        foreach (var binding in bindings)
        {
            if (!binding.IsPartOfComposite)
                direction = binding.IsComposite ? new DirectionControl(input) : null;
            if (binding.IsComposite)
                controls.Add(direction!);
            else if (mask is not null && !binding.Matches(mask))
                continue;
            else if (binding.IsPartOfComposite)
                direction!.Add(binding.Name, KeyPath.Read(binding.Path)!);
            else
                controls.Add(Make(binding.Path, input)!);
        }
        return [.. controls];
    }

    /// <exception cref="FormatException">A binding names a control that does not exist.</exception>
    public static void Check(IReadOnlyList<InputBinding> bindings, string action)
    {
        var isInComposite = false;
        foreach (var binding in bindings)
        {
            var isKnown = binding switch
            {
                { IsComposite: true } => binding.Path.StartsWith(Direction, StringComparison.OrdinalIgnoreCase),
                { IsPartOfComposite: true } => isInComposite && DirectionControl.HasPart(binding.Name) && KeyPath.Read(binding.Path) is not null,
                _ => Make(binding.Path, null!) is not null,
            };
            if (!isKnown)
                throw new FormatException($"Input action '{action}' cannot be bound to '{binding.Path}'{(binding.Name.Length > 0 ? $" as '{binding.Name}'" : "")}.");
            isInComposite = binding.IsComposite || (isInComposite && binding.IsPartOfComposite);
        }
    }

    private static InputControl? Make(string path, InputSystem input)
    {
        if (KeyPath.Read(path) is { } keys)
            return new KeyControl(input, keys);
        return path switch
        {
            "<Gamepad>/leftStick" => new StickControl(input, 0),
            "<Gamepad>/rightStick" => new StickControl(input, 1),
            _ => TouchControl.TryMake(path, input),
        };
    }
}
