/** Whether the app still has camera and microphone while another one is in front. Android takes them away. */
export const keepsCamera: boolean = false
